/*
 * Switches between the wish screen and the board according to the manager's latest state. Opening
 * the tab shows what is already known, then queries the server; a reply that brings a state raises
 * Changed, which runs Show again. The wish button therefore only sends its request and leaves the
 * switch to the reply. The selected character is kept on the device, not in this component.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.Lottery;

/// <summary>The lottery's tab: the choice of a character, which the board covers while one is dealt.</summary>
public sealed class CharacterLotteryPanel : Component
{
    private const string BoardTemplate = "prefab/UI/Activity/CharacterLottery/CharacterLotteryTenPanel";

    public SceneObject Wishing = null!;
    public SceneObject RewardGuideObj = null!;
    public Text TimeText = null!;
    public LotteryFormCard FirstForm = null!;
    public LotteryFormCard SecondForm = null!;
    public CharacterLotteryRoleItem Role = null!;
    public Text LeftTimesText = null!;
    public Button SelectCharBtn = null!;
    public Text SelectCharBtnText = null!;

    private SceneObject? board;
    private bool isWishing;

    internal List<CharacterLotteryRoleItem> Roles { get; private set; } = [];

    private static CharacterLotteryManager Manager => CharacterLotteryManager.Instance;

    /// <summary>
    /// Falls back to the first character when the stored id is not in this lottery; null only if
    /// the lottery has no characters.
    /// </summary>
    private static CharacterData? Selected =>
        Manager.Characters.Find(character => character.Id == LotteryKeys.SelectedCharacter.Value) ?? Manager.Characters.FirstOrDefault();

    public void OnSelectCharBtnClick()
    {
        // The flag drops further taps while a wish is on its way, so that one choice does not send
        // two wishes.
        if (isWishing || Selected is not { } character) return;

        isWishing = true;
        Manager.Wish(character.Id, () => isWishing = false);
    }

    protected override void OnStart()
    {
        // Listening comes before the query, so that the reply's signal finds this screen.
        this.Listen(Manager.Changed, Show);
        NewDayReload.Add(this, Manager.Refresh);
        Show();
        Manager.Query(isOk =>
        {
            // Changed was raised before this callback, so a board would already be open if a
            // character were dealt. The tab may also have been closed during the wait.
            if (isOk && !IsDestroyed && board == null) LotteryGuide.Start(this);
        });
    }

    private void Show()
    {
        // Before the first reply the state is null, which does not match, so the wish screen shows
        // until the server reports a dealt character.
        var isDealt = Manager.Data is { wishCharId: > 0 };
        Wishing.SetActive(!isDealt);
        if (isDealt)
        {
            // Show runs again after later replies, such as those to draws, and must not open a
            // second board.
            if (board == null)
                board = UIManager.Instance.ShowUiAboveActivity(GameState.CharacterLotteryTenPanel, Manager.Kind, BoardTemplate);
            return;
        }

        UIManager.Instance.HideUiFromActivity(GameState.CharacterLotteryTenPanel);
        board = null;
        TimeText.Text = Manager.GetActivityDateStr();
        if (Selected is { } selected) Show(selected);
    }

    private void Show(CharacterData selected)
    {
        Roles = Role.ShowCopies(Manager.Characters,
            (item, character) => item.Show(character, character == selected, () => Select(character)));
        FirstForm.Show(selected);
        SecondForm.Show(selected);
        LeftTimesText.Text = Manager.WishesText(selected.Id);
        SelectCharBtnText.Text = Texts.Get(TextId.LotteryWishFor, selected.GetCommonName());
        // Without a state WishesLeft gives 0 for each character, so the null check keeps the
        // button usable until the real counts arrive.
        SelectCharBtn.Interactable = Manager.Data is null || Manager.WishesLeft(selected.Id) > 0;
    }

    private void Select(CharacterData character)
    {
        // Stored before redrawing, because the wish button reads the selection from the device and
        // not from what is shown.
        LotteryKeys.SelectedCharacter.Value = character.Id;
        Show(character);
    }
}
