/*
 * Shows the own account and leads to the dialogs that change it. OnStart subscribes first and then
 * draws once, so later events repeat the same two methods: RefreshPlayerInfo for texts, progress,
 * card and dot, ShowFavourites for the slots. Each redraw reads the data afresh, and the panel
 * keeps no copy.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>The player's account on one page: head, name, id, progress, props and favourites.</summary>
public sealed class PlayerAccountPanel : Component
{
    public Text PlayerNameText = null!;
    public SceneObject ChangeNameCostText = null!;
    public Text AccountID = null!;
    public Text ModelProgressText = null!;
    public Image Fill = null!;
    public CardBackground Background = null!;
    public SceneObject RedDot = null!;
    public FavouriteSlots Favourites = null!;
    public SceneObject FavouritesHint = null!;

    private const int LevelsOfHeadHint = 14;

    public void OnOpenPlayerHeadPortrait()
    {
        OnClose();
        PlayerHeadPortrait.Open(PlayerHeadPortraitType.Head);
    }

    /// <summary>
    /// Hands over OnClose as the step before the store, so this panel stays open while the name is
    /// being edited.
    /// </summary>
    public void OnEditNameBtnCallBack() => ChangeNameDialog.Open(beforeStore: OnClose);

    public void OnChangeClick() => Favourites.OnChangeClick();

    public void OnClose() => Panels.HideUI(GameState.PlayerAccountPanel);

    protected override void OnStart()
    {
        this.Listen(Me.DataLoaded, RefreshPlayerInfo);
        this.Listen(Me.HeadChanged, RefreshPlayerInfo);
        this.Listen(Me.RedDotChanged, RefreshPlayerInfo);
        this.Listen(CharacterDataManager.Instance.FavouriteChanged, _ => ShowFavourites());
        RefreshPlayerInfo();
        ShowFavourites();
    }

    private void ShowFavourites()
    {
        Favourites.ShowOwn();
        FavouritesHint.SetActive(Favourites.AreFree);
    }

    private void RefreshPlayerInfo()
    {
        var (finished, total) = Me.MathfProgressData();
        PlayerNameText.Text = ShownName(Me.GetPlayerName(), MyId);
        AccountID.Text = Texts.Labelled(TextId.ProfilePlayerId, MyId);
        ModelProgressText.Text = Texts.Labelled(TextId.CollectionProgress, $"{finished}/{total}");
        // The cast avoids integer division, and the lower bound of 1 avoids dividing by zero: 30
        // of 120 fills 0.25, 0 of 0 fills 0.
        Fill.FillAmount = finished / (float)Math.Max(total, 1);
        Background.Show(ViewedPlayer.OwnCard());
        ChangeNameCostText.SetActive(Me.GetChangeNameCount() > 0);
        // At exactly 14 finished levels the dot shows whatever the manager answers; at 13 or 15
        // the manager alone decides.
        RedDot.SetActive(Me.FinishLevelNum == LevelsOfHeadHint || PlayerHeadManager.Instance.IsShowRedPoint());
    }
}
