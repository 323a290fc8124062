/*
 * Shows the pieces of one diary reward and sends the claim for it. The field reward is the state
 * of the panel: while it is set there is something to claim, and when it is null the panel shows
 * the pieces held and the way to the character. Init must fill it before OnStart draws. Both the
 * claim and the close button go through Claim while a reward is open.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.TravelDiary;

/// <summary>Hands out pieces of the diary's character, and leads to her once there are enough.</summary>
public sealed class TravelDiaryGetPlayerPanel : DataPanelBase
{
    private TravelDiaryModelData? reward;

    public CharacterPortrait HeadImg = null!;
    public Image PieceImg = null!;
    public Text CharacterName = null!;
    public Text Number = null!;
    public Text Tip = null!;
    public SceneObject ClaimBtn = null!;
    public SceneObject GoBtn = null!;

    private static TravelDiaryManager Diary => TravelDiaryManager.Instance;

    /// <summary>
    /// Once reward is null this falls back to the first form, so the count shown after a claim is
    /// that of the first form's pieces.
    /// </summary>
    private CharacterForm Form => reward?.Form ?? CharacterForm.First;

    private int TipId => reward is null ? TextId.PiecesComplete
        : Diary.Character!.IsUnlocked() ? TextId.MorePiecesOf
        : TextId.PiecesBringHome;

    public override void Init(object? data) => reward = ((TravelDiaryPlayerData)data!).Reward;

    public override void Reset()
    {
    }

    protected override void OnStart()
    {
        if (Diary.Character is not { } character) return;

        CharacterName.Text = character.GetName();
        HeadImg.Show(CharacterPictures.FullBody(character));
        PieceImg.Sprite = CharacterUi.IconOf(character.GetPieceGoodsType(Form));
        Refresh();
    }

    /// <summary>
    /// Needs a character: OnStart returns early without one, and OnClaimClick comes here only after
    /// IsCanUnlock has answered true.
    /// </summary>
    private void Refresh()
    {
        Number.Text = Texts.Times(reward?.ExchangeGoodsNum ?? Diary.Character!.GetHadPieceCount(Form));
        Tip.Text = Texts.Get(TipId, Diary.Character!.GetName());
        ClaimBtn.SetActive(reward is not null);
        GoBtn.SetActive(reward is null);
    }

    private void OnClaimClick() => Claim(reply =>
    {
        // The reply can arrive after the panel is gone, and then nothing on it may be touched.
        if (this == null || !IsReceived(reply)) return;

        // The panel stays open only to lead on to a character who can now be unlocked. After the
        // last reward it closes instead, with reward still set, which makes Close refresh the hub.
        if (Diary.Character?.IsCanUnlock() != true || Diary.IsFinished())
        {
            Close();
            return;
        }

        // Switches the panel to its second state, and keeps a later close from claiming again.
        reward = null;
        Refresh();
    });

    /// <summary>Closing claims too, and closes whatever the answer.</summary>
    private void OnCloseClick()
    {
        if (reward is null) Close();
        else Claim(reply =>
        {
            if (this != null) Close();
            IsReceived(reply);
        });
    }

    private void Claim(Action<NetReply> onReply)
    {
        // Held apart from the field, which may be null by the time the reply comes.
        var claimed = reward!;
        Diary.Exchange(claimed, reply =>
        {
            if (reply.IsOk) TravelDiaryTopInfo.FlyPieces(claimed.ExchangeGoodsNum);
            onReply(reply);
        });
    }

    /// <summary>
    /// A reward that the server says was taken before counts as received, so a lost reply does not
    /// leave the player stuck with it.
    /// </summary>
    private static bool IsReceived(NetReply reply) =>
        reply.Code == NetWorkErrorCode.USER_TRAVELDIARY_REWARD_HAS_EXCHANGED || ActivityDialogs.Accept(reply);

    private void OnGoClick()
    {
        Close();
        UIManager.Instance.GoTo(() =>
        {
            OverallActivityManager.Instance.ExitOverallActivityPanel();
            UIManager.Instance.ShowCharactersPanelByEnterType(Diary.GetCharacterID());
        });
    }

    /// <summary>After the last reward the tab opens again, and reminds of the character.</summary>
    private void Close()
    {
        HomeUi.Close(GameState.TravelDiaryGetPlayerPanel);
        if (reward is not null && Diary.IsFinished()) OverallActivityManager.Instance.RefreshOverallActivity();
    }
}
