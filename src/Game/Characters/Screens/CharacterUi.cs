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
    public static CharacterData? RecordOf(object? input) => input switch
    {
        int id => CharacterDataManager.Instance.GetCharacterDataById(id),
        CharacterEnum character => CharacterDataManager.Instance.GetCharacterDataById(character),
        _ => null,
    };

    public static Sprite? IconOf(GoodsType goods) => IconManager.Instance.GetSpriteByIconId(GoodItemsManager.Instance.GetIconId(goods));

    public static Sprite? RarityOf(CharacterData data) => RarityManager.Instance.GetRoleRarityMidIconSprite((RarityLevel)data.RarityLevel);

    public static int CountOf(GoodsType goods) => PlayerDataManager.Instance.GetGoods(goods);

    public static string Percent(int permille) => Texts.Percent(permille / 10.0);

    /// <summary>A text with its line breaks unescaped.</summary>
    public static string Lines(int textId, params ReadOnlySpan<object?> values) => LanguageManager.WithLines(Texts.Get(textId, values));

    /// <summary>The counts of all universal pieces as analytics want them: "827_3|828_0|...".</summary>
    public static string UniversalPieceCounts() => string.Join('|', Enumerable.Range(1, 6)
        .Select(property => CharacterDataManager.Instance.GetGoodsTypeByMainPropertyId(property))
        .Select(goods => $"{(int)goods}_{CountOf(goods)}"));

    public static SceneObject? Open(GameState state, object? input = null) => Ui.ShowUIWithInputData(state, UIGroup.SECOND, input);

    public static void ShowTip(string text) => Open(GameState.CharactorTipsPanel, text);

    public static void ShowRules(int titleId, int bodyId) =>
        Ui.Show<TheRulePanel>(GameState.TheRulePanel, UIGroup.SECOND)?.Init(Texts.Get(titleId), Texts.Get(bodyId), true, true);

    /// <summary>Closes the detail screen and goes back to the home scene.</summary>
    public static void LeaveShow()
    {
        HomeUi.Close(GameState.CharacterDetailsPanel);
        if (CharacterShowManager.Instance.IsEnterScene) GameApp.State.ActiveState(StateName.SelectLevelState);
    }

    /// <summary>
    /// Leaves the show and opens another screen once the earlier panels are back; opened sooner, it would lose the back key to them.
    /// </summary>
    public static void LeaveShowFor(Action open)
    {
        var show = CharacterShowManager.Instance;
        if (show.IsEnterScene) show.EndCharacterShowAction += open;
        else open();
        LeaveShow();
    }

    /// <summary>Opens the arena's sale of the character's next form.</summary>
    public static void OfferInArena(CharacterData data)
    {
        if (!ArenaLevels.RequireShop()) return;

        var isSecond = data.IsUnlockedByLevel(CharacterForm.First);
        var (types, counts) = isSecond
            ? (data.HerUnlockType, data.HerUnlockNeedCount)
            : (data.NormalUnlockType, data.NormalUnlockNeedCount);
        if (Math.Min(types.Count, counts.Count) < (data.IsLevelCharacter ? 2 : 1)) return;
        Open(GameState.ArenaBuyKitPanel, new UnlockData
        {
            ArenaType = ArenaBuyType.Charactor,
            Id = data.Id,
            IsLevelCharacter = data.IsLevelCharacter && !isSecond,
            FirstConditionType = types[0],
            FirstCondition = counts[0],
            SecondConditionType = data.IsLevelCharacter ? types[1] : 0,
            SecondCondition = data.IsLevelCharacter ? counts[1] : -1,
        });
    }
}
