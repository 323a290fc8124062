/*
 * Lists the gifts of the track and handles taps on them. Load fetches the track and Refresh draws
 * it. A tap leads to the piece chooser, a claim or the tip of a box. Claims go through
 * GachaGiftClaim, which calls Refresh on success and Load when the server refuses.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>The gifts for this round's draws.</summary>
public sealed class GachaGiftPanel : Component
{
    public Text HasHunchTime = null!;
    public RewardPicture CharacterImage = null!;
    public GachaGiftItem ItemTemplate = null!;
    public ScrollView ScrollRect = null!;
    public SceneObject GiftboxTipObj = null!;
    public Text GiftboxTipText = null!;

    private GiftsData track = new(0, 0, []);
    /// <summary>
    /// Tells OnClickClose whether the main screen must load its state again.
    /// </summary>
    private bool hasClaimed;
    private float scrolledAtTip;

    private static GachaManager Gacha => GachaManager.Instance;

    protected override void OnStart()
    {
        GiftboxTipText.Text = LanguageManager.WithLines(Texts.Get(TextId.GiftTrackSurprise)).Replace("2.", "").TrimStart();
        if (CharacterDataManager.Instance.GetCharacterDataById(Gacha.Chars.FirstOrDefault()) is { } character)
        {
            var picture = CharacterPictures.FullBody(character, CharacterForm.Second);
            CharacterImage.ShowBundle(picture, picture);
        }

        Load();
    }

    protected override void OnFrame()
    {
        // The tip stands beside a row but does not scroll with it, so it hides once the content
        // has moved by more than 1 from where the tip opened.
        if (GiftboxTipObj.ActiveSelf && Math.Abs(ScrollRect.Content!.AnchoredPosition.Y - scrolledAtTip) > 1) HideGiftBoxTip();
    }

    /// <summary>
    /// A failed request closes the panel, whether it was the first load or a reload after a
    /// refusal.
    /// </summary>
    private void Load() => Gacha.Request<GiftsData>(NetMessageId.GACHA_GET_GIFT_LIST, null, list =>
    {
        track = list;
        Refresh();
    }, _ => OnClickClose());

    private void Refresh()
    {
        // Comes before the IsDestroyed check, so that the red point is updated even if the panel
        // closed while the request ran.
        Gacha.SetIsGiftHasRedPoint(track.giftList.Exists(gift => gift.status == GachaGiftStatus.Claimable));
        if (IsDestroyed) return;

        HasHunchTime.Text = Texts.Labelled(TextId.DrawsMade, track.hunchTimes);
        ItemTemplate.ShowCopies(track.giftList.Select(gift => new GachaGiftLook(gift)),
            (row, look) => row.Show(look, track.hunchTimes, () => OnTap(row, look)));
    }

    private void OnTap(GachaGiftItem row, GachaGiftLook look)
    {
        // Both values are read before the tip is hidden; read later, hadTip would be false and a
        // second tap on a box would open the tip again.
        var (isClaimable, hadTip) = (look.Gift.status == GachaGiftStatus.Claimable, GiftboxTipObj.ActiveSelf);
        HideGiftBoxTip();
        // The chooser opens even for a gift that cannot be claimed, and is told so by
        // !isClaimable.
        if (look.Kind == GachaRewardType.CharaterUnivPieceSelfChose)
            HomeUi.Open<CharactorUnivPieceSelfChosePanel>(GameState.CharactorUnivPieceSelfChosePanel, UIGroup.SECOND).OrNone()
                ?.Init((int)GoodsType.UnivPieceSelfChooseBag, look.Count, !isClaimable, choice => Claim(look, choice));
        else if (isClaimable) Claim(look, []);
        else if (look.Kind == GachaRewardType.GachaBox && !hadTip) ShowGiftBoxTip(row);
    }

    private void Claim(GachaGiftLook look, List<CBagItem> choice)
    {
        // Set before the reply, so closing reloads the main screen after a refused claim too.
        hasClaimed = true;
        GachaGiftClaim.Send(look, choice, Refresh, Load);
    }

    private void ShowGiftBoxTip(GachaGiftItem row)
    {
        scrolledAtTip = ScrollRect.Content!.AnchoredPosition.Y;
        // Only the height follows the row; the other coordinates stay.
        GiftboxTipObj.Position = GiftboxTipObj.Position with { Y = row.GiftDes.Owner.Position.Y };
        GiftboxTipObj.SetActive(true);
    }

    private void HideGiftBoxTip() => GiftboxTipObj.SetActive(false);

    private void OnClickTipBtn() => UIManager.Instance.ShowUI(GameState.GachaGiftHelpPanel, UIGroup.SECOND);

    private void OnClickClose()
    {
        UIManager.Instance.HideUI(GameState.GachaGiftPanel);
        if (hasClaimed) HomeUi.Find<GachaPanel>(GameState.GachaPanel).OrNone()?.Load();
    }
}
