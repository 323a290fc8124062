/*
 * Opens a tower or ranking panel directly, supplying the data that it normally gets from the
 * screens before it. TryOpen tries the ranking boards, then the panels that need a loaded tower,
 * then those that need a floor in play, and last those that run on sample data; it returns false
 * for a state that fits none. Loaded panels go through Tower, LoadTower and Open, while PlayFloor
 * drives the real screens step by step.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Assets;
using Brenvale.Game.Home;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>Opens the panels of the towers with something to show.</summary>
public sealed class TowerPlayerSetup : IPlayerSetup
{
    private static RankBoard[] Boards =>
        [RankListManager.Instance, RankListManagerAroundWorld.Instance, RankListPuzzleModelManager.Instance];

    /// <summary>
    /// The announcement counts as made for the next 100 years, whatever the stage, so that it
    /// doesn't come up by itself.
    /// </summary>
    public void Advance(PlayerStage stage) => new DailyFlag(TowerDataManager.AnnouncedKey).SetUntil(TimeManager.Now.AddYears(100));

    public bool TryOpen(GameState state)
    {
        // This matches only the main screen of a board. Its rules, notice and prize panels are
        // found later, in DataOf.
        if (Array.Find(Boards, board => board.Kind.Screen == state) is { } board)
        {
            UIManager.Instance.Show<RankListPanel>(state, UIGroup.SECOND)?.Init(board);
            return true;
        }

        if (IsOfTower(state))
        {
            // The list of towers is loaded first, then the single tower. Tower(state) runs between
            // the two and sets Current, which Open reads after the second answer. True therefore
            // means that the opening has begun, not that the panel is visible.
            Towers.Load(() => Towers.LoadTower(Tower(state), () => Open(state)));
            return true;
        }

        if (state is GameState.TowerResultPanel or GameState.TowerUsePropDialog)
        {
            PlayFloor(state);
            return true;
        }

        if (DataOf(state) is not { } data) return false;

        UIManager.Instance.ShowUIWithInputData(state, UIGroup.SECOND, data);
        return true;
    }

    private static TowerDataManager Towers => TowerDataManager.Instance;

    private static bool IsOfTower(GameState state) => state is
        GameState.TowerSelectPanel or GameState.TowerMainPanel or GameState.TowerRankListPanel
        or GameState.TowerBuyTicketPanel or GameState.TowerTokenExchange or GameState.TowerPropsChoicePanel or GameState.TowerPiggyBankPanel
        or GameState.TowerLostRewardPanel or GameState.TowerCharacterChoicePanel;

    /// <summary>
    /// This also changes the shared current tower. The props and piggy bank panels belong to
    /// attribute towers, so they get KJ; the others get the Sky Tower.
    /// </summary>
    private static TowerAttributeValue Tower(GameState state) => Towers.Current =
        state is GameState.TowerPropsChoicePanel or GameState.TowerPiggyBankPanel ? TowerAttributeValue.KJ : TowerAttributeValue.Activity;

    private static void Open(GameState state)
    {
        // The exchange and the character choice need one more answer before they can open. The
        // props choice gets a made-up floor, so it needs no floor opened on the server.
        if (state == GameState.TowerTokenExchange) Towers.LoadSteps(steps => Show(state, steps.towerScoreList));
        else if (state == GameState.TowerPropsChoicePanel)
            Show(state, new TowerLevelconfig { towerId = 3, levelId = (int)PuzzleName.DutchCottage, integralReward = 130 });
        else if (state == GameState.TowerCharacterChoicePanel) Towers.OpenFloor(floor => Show(state, floor.towerLevel));
        else Show(state, Towers.Current);
    }

    /// <summary>Enters a floor by hand, and finishes it for its result.</summary>
    private void PlayFloor(GameState state)
    {
        AssetProvider.Instance.UseSimulatedPath = true;
        // This is set before the level starts, so that the guide of the auto-finish prop doesn't
        // get in the way.
        Towers.SetAutoFinishPropGuideVal(1);
        // The panel opens only after several answers, so the app has to run until it is there; the
        // lookup below relies on that.
        TryOpen(GameState.TowerCharacterChoicePanel);
        App.Current.RunUntil(() => UIManager.Instance.IsOpenPanel(GameState.TowerCharacterChoicePanel));
        var choice = HomeUi.Find<TowerCharacterChoicePanel>(GameState.TowerCharacterChoicePanel)!;
        // ToList fixes the three picks before the first Toggle, so a change of the listed
        // characters can't disturb the loop.
        foreach (var character in choice.Picker.Listed.Take(3).ToList()) choice.Picker.Toggle(character.Id);
        choice.OnOkBtnCallBack();
        App.Current.RunUntil(() => BattlePanel.Current != null);
        // The level gets some time to run after its panel appears, before anything is opened or
        // finished on it.
        App.Current.Run(6);
        if (state == GameState.TowerUsePropDialog)
        {
            UIManager.Instance.ShowUI(state, UIGroup.SECOND);
            return;
        }

        // The result screen isn't opened directly: finishing the puzzle leads to it, with the data
        // of a floor really played.
        BattlePanel.Current!.OnHandleAutoPuzzle();
        App.Current.RunUntil(() => UIManager.Instance.IsShown(state));
    }

    private static void Show(GameState state, object data)
    {
        // The select and main panels are whole screens and go in the first group; the others lie
        // above them in the second.
        var isScreen = state is GameState.TowerSelectPanel or GameState.TowerMainPanel;
        UIManager.Instance.ShowUIWithInputData(state, isScreen ? UIGroup.FIRST : UIGroup.SECOND, data);
    }

    /// <summary>
    /// Null tells TryOpen that the state isn't handled here. A board serves as the data of its own
    /// rules, notice and prize panels.
    /// </summary>
    private static object? DataOf(GameState state) => state switch
    {
        GameState.TowerPropsBuyPanel => new object[]
        {
            new BuyGoodsPrice { goodsId = (int)GoodsType.AttributeTowerProps1, buyType = (int)GoodsType.Diamond, buyPrice = 20 },
            BuyPropItemType.AttributeTower,
        },
        GameState.TowerResultDetailPanel =>
            new ChallengeLevelData { levelId = (int)PuzzleName.DutchCottage, score = 7200, operateScore = 950 },
        _ => Array.Find(Boards, board => state == board.Kind.Rules || state == board.Kind.Notice || state == board.Kind.Prize),
    };
}
