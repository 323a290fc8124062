using Brenvale.Engine;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Game.Network;

/// <summary>
/// Whole-number settings that the game server can change without a new build; the table answers what the server leaves out.
/// </summary>
public sealed class CommonConfigManager
{
    private const int NotConfigured = -1;
    private static readonly AppLocal<CommonConfigManager> instance = new(() => new());
    private List<CommonConfigItemData> serverConfigData = [];

    private CommonConfigManager()
    {
    }

    public static CommonConfigManager Instance => instance.Value;

    public void InitFromServer() => RequestConfigFromServer();

    /// <summary>Asks the server without showing anything; until it answers, the settings stay as they are.</summary>
    public void RequestConfigFromServer() =>
        NetWorkManager.Instance.Send<List<CommonConfigItemData>>(
            NetMessageId.GAME_COMMON_CONFIG_MESSAGE, null, OnReply, SendOptions.Silent);

    /// <summary>The server's value, else the table's, else -1.</summary>
    public int GetConfigValueByKey(int key) => GetConfigFromServer(key) ?? GetConfigFromLocal(key);

    /// <summary>The multiplier of the player's own rank beyond 5,000; values below 1 are ignored.</summary>
    public int GetArenaRankListShowParameter() => GetConfigValueByKey(2);

    public int GetFortuneHierarchyModelCount() => GetConfigValueByKey(4);

    public int GetFortuneHierarchyABFlag() => GetConfigValueByKey(5);

    /// <summary>The lowest arena tier from which the preparation may be skipped.</summary>
    public int GetSkipArenaPrepareAnimationNeed() => GetConfigValueByKey(6);

    /// <summary>The lowest arena tier from which the battle may be skipped.</summary>
    public int GetSkipArenaBattleAnimationNeed() => GetConfigValueByKey(7);

    /// <summary>Free entries to the attribute tower a day; only the server knows them.</summary>
    public int GetAttributeTowerDayFreeNum() => GetConfigFromServer(14) ?? NotConfigured;

    /// <summary>1 shows the entry for redeem codes.</summary>
    public int GetIsShowExchangeCode() => GetConfigValueByKey(17);

    internal void OnReply(NetReply<List<CommonConfigItemData>> reply)
    {
        if (reply.IsOk) serverConfigData = reply.Data;
        else if (reply.IsRefused) serverConfigData = [];
    }

    private static int GetConfigFromLocal(int id) =>
        LocalModelManager.Instance.CommonConfig_CommonConfig.GetBeanById(id)?.Value ?? NotConfigured;

    private int? GetConfigFromServer(int id) => serverConfigData.Find(item => item.id == id)?.value;
}
