using Brenvale.Engine;

namespace Brenvale.Game.ConfigTables;

/// <summary>The registry of all config tables; each one is read on its first use.</summary>
public sealed partial class LocalModelManager
{
    private static readonly AppLocal<LocalModelManager> instance = new(() => new());

    public static LocalModelManager Instance => instance.Value;
}
