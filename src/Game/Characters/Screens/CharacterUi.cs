using Brenvale.Engine;
using Brenvale.Game.Arena;
using Brenvale.Game.Assets;
using Brenvale.Game.Home;

namespace Brenvale.Game.Characters;

/// <summary>The formats, dialogs and panel changes that the character screens have in common.</summary>
internal static class CharacterUi
{
    private static UIManager Ui => UIManager.Instance;

    /// <summary>The record that a panel's input names, by id or by enumeration.</summary>
    public static CharactorData? RecordOf(object? input) => input switch
    {
        int id => CharactorDataManager.Instance.GetCharactorDataById(id),
        CharacterEnum character => CharactorDataManager.Instance.GetCharactorDataById(character),
        _ => null,
    };

    public static Sprite? IconOf(GoodsType goods) => IconManager.Instance.GetSpriteByIconId(GoodItemsManager.Instance.GetIconId(goods));

    public static Sprite? RarityOf(CharactorData data) => RarityManager.Instance.GetRoleRarityMidIconSprite((RarityLevel)data.RarityLevel);

    public static int CountOf(GoodsType goods) => PlayerDataManager.Instance.GetGoods(goods);

    public static string Percent(int permille) => Texts.Percent(permille / 10.0);

    /// <summary>A text with its line breaks unescaped.</summary>
    public static string Lines(int textId, params ReadOnlySpan<object?> values) => LanguageManager.WithLines(Texts.Get(textId, values));

    /// <summary>The counts of all universal pieces as analytics want them: "827_3|828_0|...".</summary>
    public static string UniversalPieceCounts() => string.Join('|', Enumerable.Range(1, 6)
        .Select(property => CharactorDataManager.Instance.GetGoodsTypeByMainPropertyId(property))
        .Select(goods => $"{(int)goods}_{CountOf(goods)}"));

    public static SceneObject? Open(GameState state, object? input = null) => Ui.ShowUIWithInputData(state, UIGroup.SECOND, input);

    public static void ShowTip(string text) => Open(GameState.CharactorTipsPanel, text);

    public static void ShowRules(int titleId, int bodyId) =>
        Ui.Show<TheRulePanel>(GameState.TheRulePanel, UIGroup.SECOND)?.Init(Texts.Get(titleId), Texts.Get(bodyId), true, true);

    /// <summary>Sends at once when there is a network, and otherwise only if the player insists.</summary>
    public static void SendOrAsk(int offlineTextId, Action send)
    {
        if (App.Current.Get<Device>().IsOnline) send();
        else RequestDialogs.AskToRetry(offlineTextId, send);
    }

    /// <summary>Closes the detail screen and goes back to the home scene.</summary>
    public static void LeaveShow()
    {
        HomeUi.Close(GameState.CharacterDetailsPanel);
        if (CharactorShowManager.Instance.IsEnterScene) GameApp.State.ActiveState(StateName.SelectLevelState);
    }

    /// <summary>
    /// Leaves the show and opens another screen once the earlier panels are back; opened sooner, it would lose the back key to them.
    /// </summary>
    public static void LeaveShowFor(Action open)
    {
        var show = CharactorShowManager.Instance;
        if (show.IsEnterScene) show.EndCharactorShowAction += open;
        else open();
        LeaveShow();
    }

    /// <summary>Opens the arena's sale of the character's next form.</summary>
    public static void OfferInArena(CharactorData data)
    {
        if (!ArenaLevels.RequireShop()) return;

        var isSecond = data.IsUnLockedByLevel(CharactorLevel.First);
        var (types, counts) = isSecond
            ? (data.herUnlockType, data.herUnlockNeedCount)
            : (data.normalUnlockType, data.normalUnlockNeedCount);
        if (Math.Min(types.Count, counts.Count) < (data.isLevelCharactor ? 2 : 1)) return;
        Open(GameState.ArenaBuyKitPanel, new UnLockData
        {
            arenaType = ArenaBuyType.Charactor,
            Id = data.Id,
            isLevelCharactor = data.isLevelCharactor && !isSecond,
            unlockConditionsType_1 = types[0],
            unlockConditions_1 = counts[0],
            unlockConditionsType_2 = data.isLevelCharactor ? types[1] : 0,
            unlockConditions_2 = data.isLevelCharactor ? counts[1] : -1,
        });
    }
}
