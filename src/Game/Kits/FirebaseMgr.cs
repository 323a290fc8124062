/*
 * Hands back the caller's own default for every key and reports that initialisation has not
 * succeeded.
 */
using Brenvale.Game.Framework;

namespace Brenvale.Game.Kits;

/// <summary>The cloud platform behind remote settings.</summary>
[Pending("kits")]
public sealed class FirebaseMgr : InnerSingleton<FirebaseMgr>
{
    public bool isInitSuccess => false;

    public static bool GetFirebaseBoolean(string key, bool defaultValue) => defaultValue;
}
