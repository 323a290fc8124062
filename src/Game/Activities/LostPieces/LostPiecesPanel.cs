/*
 * Runs the album tab: the current page with its three jigsaws and its gift, and the way to the
 * next page. Show redraws the page from the manager at the start, when player data or the VIP
 * state change, after a gift and in the middle of a page turn; ShowWayOn redraws only what depends
 * on the keys. The handlers for photos, gift and next page share three guards: the guide, Blocker,
 * which is active while a page turns, and MayPlay.
 */
using System.Collections;
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.LostPieces;

/// <summary>The tab of the lost pieces: a photo album with a stair of jigsaws on each page.</summary>
public sealed class LostPiecesPanel : Component
{
    private const float TurnSeconds = 0.3f;
    private const int GiftReport = 4;

    public Text ActivityLevelText = null!;
    public Text TimeText = null!;
    public Text AlbumSizeText = null!;
    public Text KeyHint = null!;
    public SceneObject Page = null!;
    public LostPiecesGift Gift = null!;
    public SceneObject Rules = null!;
    public SceneObject WayOn = null!;
    public LostPiecesChallengeItem ActivityPuzzle1 = null!;
    public LostPiecesChallengeItem ActivityPuzzle2 = null!;
    public LostPiecesChallengeItem ActivityPuzzle3 = null!;
    public SceneObject HandGuide = null!;

    /// <summary>Darkens all but the first photo, which alone can be clicked during the guide.</summary>
    public SceneObject GuideShade = null!;
    public SceneObject Blocker = null!;

    private static ClimbTowerLostPiecesActivityManager Lost => ClimbTowerLostPiecesActivityManager.Instance;

    private static OverallActivityManager Hub => OverallActivityManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    /// <summary>
    /// A negative index from the manager counts as the first page, so -1 is shown as page 1 and not
    /// as page 0.
    /// </summary>
    private static int Stair => Math.Max(Lost.GetCurrentBattleStairIndex(), 0);

    private LostPiecesChallengeItem[] Photos => [ActivityPuzzle1, ActivityPuzzle2, ActivityPuzzle3];

    protected override void OnStart()
    {
        // Comes first, so that the first Show below reads whatever this changes.
        Lost.FreshTicketByDate();
        this.Listen(Lost.KeysChanged, (_, _, _) => ShowWayOn());
        this.Listen(Hub.TabHeld, ShowGuide);
        this.Listen(PlayerDataManager.DataRefreshed, () => Show(0));
        this.Listen(VipDataManager.Instance.StateChanged, () => Show(0));
        if (Lost.End is { } end) Countdown.Show(TimeText, end);
        // Only this first drawing can bring a solved jigsaw to colour; the later ones pass 0.
        Show(Lost.TakeNewlySolved());
        if (Lost.IsFirstParticipation() && Lost.IsActivated() && Lost.IsCanJoin())
            Ui.ShowUI(GameState.LostPiecesGuidePanel, UIGroup.SECOND);
    }

    /// <summary>The guide ends with the album, whatever has closed it.</summary>
    protected override void OnDestroyed()
    {
        // HandGuide may already be gone when the tab is torn down. If it isn't active, this tab
        // isn't showing the guide and leaves the state alone.
        if (HandGuide != null && HandGuide.ActiveSelf) Hub.ChangeIsGuideState(false);
    }

    /// <summary>False when the player can't take part now, which is explained.</summary>
    private static bool MayPlay()
    {
        // The first reason that applies wins. A finished event opens the details instead of giving
        // a message.
        if (!Lost.IsCanJoin()) HomeUi.Tell(Texts.Get(TextId.ActivityBarred));
        else if (Lost.IsFinished()) Lost.OpenDetails();
        else if (!Lost.IsActivated()) HomeUi.Toast(TextId.ActivityEnded);
        else return true;
        return false;
    }

    /// <param name="newlySolved">The jigsaw that turns to colour now; 0 for none.</param>
    private void Show(int newlySolved)
    {
        ActivityLevelText.Text = $"{Stair + 1}/{Lost.StairDatas.Count}";
        AlbumSizeText.Text = Texts.Get(TextId.ModelsInAlbum, Lost.StairDatas.Count, Lost.GetCurrModeNumber());
        // Zip stops at the shorter list, so a page with fewer than three levels would leave the
        // remaining photos as they were.
        foreach (var (photo, level) in Photos.Zip(Lost.GetStairAllLevelDatas(Stair))) photo.Show(level, level.Id == newlySolved);
        Gift.Show(Lost, Stair);
        ShowWayOn();
    }

    private void ShowWayOn()
    {
        // The way on takes the place of the rules once the gift of the page is taken, unless the
        // whole event is finished and there is no page to go to.
        var isDue = Lost.IsStairFinishedGift() && !Lost.IsFinished();
        Rules.SetActive(!isDue);
        WayOn.SetActive(isDue);
        KeyHint.Text = Lost.GetHadKeyCount() > 0 ? "" : Texts.Get(TextId.NoAlbumKey);
    }

    private void ShowGuide(bool isOn)
    {
        HandGuide.SetActive(isOn);
        GuideShade.SetActive(isOn);
    }

    private void OnClickChallengeItem(int number)
    {
        // During the guide only photo 1 reacts, and its tap ends the guide before the jigsaw
        // opens.
        if ((Hub.IsGuideState && number != 1) || Blocker.ActiveSelf || !MayPlay()) return;
        if (Hub.IsGuideState) Hub.ChangeIsGuideState(false);
        Lost.SetCurrentBattleStair(Stair, -1);
        // Numbers count from 1 and the array from 0, so photo 3 is Photos[2].
        Photos[number - 1].Play();
    }

    private void OnGiftClick()
    {
        if (Hub.IsGuideState || Blocker.ActiveSelf || !MayPlay()) return;
        // TakeGift decides whether there is anything to open; on false the page stays as it is and
        // the player gets a hint.
        if (!Lost.TakeGift())
        {
            HomeUi.Toast(TextId.AlbumGifts);
            return;
        }

        OstrelMgr.Instance.SendActivityReport1(0, $"{Lost.GetCurrentGiftCount()}", GiftReport, 1);
        Show(0);
        Ui.ShowUI(GameState.LostPiecesGiftPanel, UIGroup.SECOND);
    }

    private void OnChallengeBtnCallBack()
    {
        if (Hub.IsGuideState || Blocker.ActiveSelf || !MayPlay()) return;
        // Too few keys lead to the key panel and a lost connection to a message. MoveUp is tried
        // only after both checks, and the page turns only if it returns true.
        if (Lost.GetHadKeyCount() < Lost.GetConsumeTicketCount()) Ui.ShowUI(GameState.LostPiecesBuyKeyPanel, UIGroup.SECOND);
        else if (!App.Current.Get<Device>().IsOnline) HomeUi.Tell(Texts.Get(TextId.NoNetwork));
        else if (Lost.MoveUp()) StartRoutine(TurnPage());
    }

    /// <summary>The key is spent and the next page stored before the page turns.</summary>
    private IEnumerator TurnPage()
    {
        // The photo, gift and next page handlers return while this is active, so no tap can act on
        // a half-turned page.
        Blocker.SetActive(true);
        HomeUi.PlaySound("page");
        // UnitY keeps the height and shrinks the width to 0. The contents are swapped while the
        // page can't be seen, and it then opens again with the new ones.
        yield return Animate.Scale(Page, Vector3.UnitY, TurnSeconds).Ease(Ease.InQuad);
        Show(0);
        yield return Animate.Scale(Page, 1, TurnSeconds).Ease(Ease.OutQuad);
        Blocker.SetActive(false);
    }

    private void OnSeeMoreDetailsCallBack()
    {
        if (!Hub.IsGuideState) Lost.OpenDetails();
    }
}
