/*
 * Entry points for the character guides, reached through the singleton; both bodies are empty, so
 * a call returns at once and never runs callBack.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Characters;

/// <summary>The guides of the character screens.</summary>
public sealed class CharactorGuideManager : InnerSingleton<CharactorGuideManager>
{
    [Pending("characters")]
    public void ShowCharactorGuideDialog(int step, Vector3 handPos, string tip, SceneObject mask, Action callBack)
    {
    }

    [Pending("characters")]
    public void Init()
    {
    }
}
