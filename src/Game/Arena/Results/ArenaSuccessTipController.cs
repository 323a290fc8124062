/*
 * Fills one row of the tips for winning and leads to the place where that kind of progress is
 * made. ArenaSuccessTipPanel copies the row for each kind and calls SetData, which keeps the kind
 * for the later click. GotoHandler then checks whether the way is open, and only then are the
 * arena's panels closed and the target shown.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Garden;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Game.Pets;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Arena;

/// <summary>One kind of progress: how far the player is, what it brings, and the way to it.</summary>
public sealed class ArenaSuccessTipController : Component
{
    private SuccessTip type;

    public Text Title = null!;
    public Text SubTitle = null!;
    public Image Icon = null!;
    public SceneObject GoBtn = null!;

    private static UIManager Ui => UIManager.Instance;

    private static PetHomeManager Home => PetHomeManager.Instance;

    private static (int Done, int All) Cities => AchievementDataManager.Instance.MathfCityProgressData();

    private static (int Done, int All) Characters =>
        (CharacterDataManager.Instance.UnlockedCharacterCount, CharacterDataManager.Instance.TotalCharacterCount);

    /// <summary>
    /// Counts kits alone among the themes, anew at each read. ArenaSuccessTipPanel refreshes the
    /// theme data just before it fills the rows.
    /// </summary>
    private static (int Done, int All) Kits
    {
        get
        {
            var kits = PlayerDataManager.Instance.ThemeDataDic.Values.Where(theme => theme.ThemeType == ThemeType.Kit);
            var progress = KitProgress.Of([.. kits]);
            return (progress.Finished, progress.Total);
        }
    }

    /// <param name="value">What the server tells of it; the device counts most kinds itself.</param>
    public void SetData(SuccessTip type, int value)
    {
        this.type = type;
        var (title, text, icon) = LookOf(type, value);
        (Title.Text, SubTitle.Text) = (title, Texts.Get(text));
        Icon.Sprite = Resources.Load<Sprite>($"icons/{icon}");
        // Common stands for the time score, which has no screen to go to.
        GoBtn.SetActive(type != SuccessTip.Common);
    }

    /// <summary>
    /// Only the garden uses the value, as its level; it is 0 when the server sent none. The last
    /// case serves Common and whatever has no case of its own.
    /// </summary>
    private static (string Title, int Text, string Icon) LookOf(SuccessTip type, int value) => type switch
    {
        SuccessTip.City => (Counted(TextId.AchievementCollection, Cities), TextId.ArenaTipCities, "globe"),
        SuccessTip.Kit => (Counted(TextId.KitsFinished, Kits), TextId.ArenaTipKits, "puzzle"),
        SuccessTip.Garden => (
            $"{Texts.Get(TextId.Garden)}  ({Texts.Get(TextId.KitCharacterLevel, value)})", TextId.ArenaTipGarden, "tree"),
        SuccessTip.Charactor => (Counted(TextId.ArenaCharacters, Characters), TextId.ArenaTipCharacters, "person"),
        SuccessTip.CollectBuff => (Texts.Get(TextId.ArenaCollection), TextId.ArenaTipCollection, "plane"),
        SuccessTip.PetHome => (Counted(TextId.PetHome, (Home.GetHomeLevel(), Home.GetHomeMaxLevel())), TextId.ArenaTipPetHome, "pet_house"),
        _ => (Texts.Get(TextId.ArenaTimeScore), TextId.ArenaTipSpeed, "clock"),
    };

    /// <summary>
    /// With 12 of 40 done, the caption is followed by two spaces and (12/40).
    /// </summary>
    private static string Counted(int caption, (int Done, int All) count) => $"{Texts.Get(caption)}  ({count.Done}/{count.All})";

    /// <summary>Where a way is closed, its notice is all that happens.</summary>
    private void GotoHandler()
    {
        // TryGoToCollection is asked for CollectBuff alone. When it returns false, Leave is
        // skipped and the tips stay open.
        if (type == SuccessTip.PetHome) GoToPetHome();
        else if (type != SuccessTip.CollectBuff || ArenaCollectionButton.TryGoToCollection()) Leave();
    }

    private void GoToPetHome()
    {
        // Checked before anything closes, so that a player without the pet home stays on the tips.
        if (!GuideHelper.Instance.GetIsFunctionUnlock(FunctionIdType.PetHome))
        {
            HomeUi.Toast(TextId.PetHomeLocked);
            return;
        }

        Close();
        Home.LoadPetHomeScene(HomeJumpToScene.None);
    }

    private void Leave()
    {
        GameApp.State.ActiveState(StateName.SelectLevelState);
        Close();
        // CollectBuff has no branch here, because TryGoToCollection has already run for it; only
        // the state change and the closing remain.
        if (type == SuccessTip.City) Ui.ShowUI(GameState.WorldChoicePanel);
        else if (type == SuccessTip.Kit) Ui.ShowUI(GameState.KitCategoryPanel);
        else if (type == SuccessTip.Garden) Ui.ShowCivilizationTree();
        else if (type == SuccessTip.Charactor) Ui.ShowCharactersPanelByEnterType();
    }

    /// <summary>
    /// The tips lie above the result and the battle's details, so all three have to go before
    /// another screen is of use.
    /// </summary>
    private static void Close() =>
        HomeUi.Close(GameState.ArenaBattleDetailPanel, GameState.ArenaResultPanel, GameState.ArenaSuccessTipPanel);
}
