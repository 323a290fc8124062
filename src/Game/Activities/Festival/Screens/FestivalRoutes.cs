using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Game.Pets;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Festival;

/// <summary>The ways from the festival's hub to its dialogs and to other screens.</summary>
internal static class FestivalRoutes
{
    private static UIManager Ui => UIManager.Instance;

    public static void ShowRewards(FestivalAllRewardData rewards) =>
        Ui.ShowUIWithInputData(GameState.FestivalAllRewardPanel, UIGroup.SECOND, rewards);

    /// <summary>Shows things for the pets' home from all sides, and names all other goods.</summary>
    public static void ShowPreview(GoodsType goods)
    {
        if (RewardPreview.CanShow(goods)) RewardPreview.Open(goods, hearts: -1, isPaidRow: false);
        else Ui.ShowToast(GoodItemsManager.Instance.GetIconName(goods));
    }

    /// <summary>Leaves the hub for a screen that opens in its own way.</summary>
    public static void LeaveFor(Action open) => Ui.GoTo(() =>
    {
        HomeUi.Close(GameState.FestivalMainPanel);
        open();
    });

    public static void GoToFortuneTower()
    {
        var tower = FortuneManager.Instance;
        if (tower.IsActivated()) LeaveFor(() => OverallActivityManager.Instance.OpenOverallActivityUI(OverallActivityType.Fortune));
        else if (!tower.GetIsFunctionUnlock())
            Ui.ShowToast(Texts.Get(TextId.CharacterSourceLocked, Texts.Get(TextId.FortuneTower)));
        else HomeUi.Toast(tower.IsEnd() ? TextId.ActivityEnded : TextId.TaskNotOpenYet);
    }

    /// <summary>Leads to where a task can be done.</summary>
    public static void GoTo(FestivalTask task)
    {
        if (task.Character is not { } character) LeaveFor(() => OpenKit(task.Kit));
        else if (WayTo(task.Data.taskType, character) is { } way) Follow(way, character);
        else LeaveFor(() => Ui.ShowCharactersPanelByEnterType(character.Id));
    }

    private static void Follow(CharacterWay way, CharacterData character)
    {
        if (way.Manner is CharacterGetManner.Arena or CharacterGetManner.ArenaShop)
        {
            CharacterWayRoutes.OpenArenaStore();
            return;
        }

        LeaveFor(() => CharacterWayRoutes.Open(way, character));
    }

    /// <summary>The first way to a form of the character that can be taken now; null for levels and stars, too.</summary>
    private static CharacterWay? WayTo(FestivalCollectTaskType task, CharacterData character) => task switch
    {
        FestivalCollectTaskType.GetNormalRole =>
            character.Ways.FirstOrDefault(way => CharacterWays.IsAvailable(way.Manner, character, WayOrigin.PopPanel)),
        FestivalCollectTaskType.GetHeteroRole => CharacterWays.WayToSecondForm(character),
        _ => null,
    };

    private static void OpenKit(Kit kit)
    {
        var gacha = GachaManager.Instance;
        if (gacha.IsActivated() && gacha.KitIds.Contains((int)kit))
        {
            Ui.ShowUI(GameState.GachaPanel);
            return;
        }

        PlayerDataManager.Instance.CurrentKit = kit;
        Ui.GoTo(GameState.KitInfoPanel);
    }
}
