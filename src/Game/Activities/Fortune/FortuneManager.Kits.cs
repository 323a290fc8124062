using Brenvale.Engine;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>The kits of the tower, of which the player chooses one.</summary>
public sealed partial class FortuneManager
{
    /// <summary>The diamonds for another kit; the first choice is free.</summary>
    public const int ChangeKitNeedDiamondNum = 100;

    /// <summary>The player has chosen a kit.</summary>
    public Signal<int> KitChanged { get; } = new();

    /// <summary>The row of the chosen kit, and that of the first one before the choice.</summary>
    public FortuneTowerConfig_ActivityItem MetaData => ModelHandler.Row;

    /// <summary>The kits among which the player chooses.</summary>
    private List<FortuneModelHandler> Kits => field ??= LoadKits();

    /// <summary>The place of the chosen kit among <see cref="GetFortuneAllKitIdList"/>; -1 before the choice.</summary>
    public int GetSelectAssociatedIndex() => Kits.Count == 1 ? 0 : Math.Clamp(FortuneKeys.Kit.Value, -1, Kits.Count - 1);

    public List<int> GetFortuneAllKitIdList() => Kits.ConvertAll(kit => kit.Row.KitId);

    public bool IsSelectMultipleKitFortune() => Kits.Count > 1;

    public override int GetLevelKitId() => MetaData.KitId;

    public bool IsKitBelongCurFortune(Kit kit) => GetFortuneAllKitIdList().Contains((int)kit);

    /// <summary>Before the choice all kits of the tower count as running.</summary>
    public override bool IsCurKit(Kit kit) => GetSelectAssociatedIndex() < 0 ? IsKitBelongCurFortune(kit) : (int)kit == GetLevelKitId();

    public bool IsFortuneKit(Kit kit) =>
        LocalModelManager.Instance.FortuneTowerConfig_ActivityItem.GetAllBeans().Exists(row => row.KitId == (int)kit);

    public bool IsKitActivated(Kit kit) => IsActivated(kit);

    public bool IsKitFinished(Kit kit) => IsCurKit(kit)
        ? IsFinished()
        : !IsFortuneKit(kit) || Player.GetFirstUnlockLevelByKit(kit) == PuzzleName.None;

    public TimeSpan LeftTimeOfKit(Kit kit) => IsCurKit(kit) ? LeftTime() : TimeSpan.Zero;

    public bool IsExchangeAllKitLevel() => ModelHandler.IsExchangeAllKitLevel();

    /// <summary>Whoever has all models may go on with another kit.</summary>
    public bool IsShowChangeKitBtn() => IsSelectMultipleKitFortune() && GetSelectAssociatedIndex() >= 0 && IsExchangeAllKitLevel();

    /// <summary>Chooses a kit, which also starts the day's tickets and the wheel afresh.</summary>
    public void ChangeKit(int kitIndex)
    {
        App.Current.Get<ServerSdk>().SaveTogether(() =>
        {
            FortuneKeys.Kit.Value = kitIndex;
            FreshTicketData(TimeManager.Now);
            TurnTableManager.Instance.Reset(TimeManager.Now);
        });
        KitChanged.Raise(GetLevelKitId());
    }

    private static List<FortuneModelHandler> LoadKits()
    {
        var table = LocalModelManager.Instance.FortuneTowerConfig_ActivityItem;
        var own = table.GetBeanById(FortuneKeys.Activity) ?? new();
        var rows = IdList.Parse(own.AssociatedId).Select(table.GetBeanById).OfType<FortuneTowerConfig_ActivityItem>();
        return [.. rows.DefaultIfEmpty(own).Select(row => new FortuneModelHandler(row))];
    }
}
