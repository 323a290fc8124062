/*
 * Fills the button that leads to a kit's rank list. Show(Kit) looks up the kit's board and hands
 * it to the inner Show, which keeps it for OnClickRankList and sets the button, the caption and
 * the leader's head and name. When leaders are answered, the same lookup runs again for the last
 * kit shown, so the button follows the new data.
 */
using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Tower;
using Brenvale.Protocol;

namespace Brenvale.Game.Home;

/// <summary>The button to a kit's rank list, with the head and name of the player who leads it.</summary>
public sealed class KitRankEntrance : Component
{
    private const string Ellipsis = "....";

    public SceneObject RankListBtn = null!;
    public Text RankListText = null!;
    public SceneObject PlayerHeadDefault = null!;
    public SceneObject LeaderHead = null!;
    public Image PlayerHeadIcon = null!;
    public Image PlayerHeadFrame = null!;
    public Text PlayerNameText = null!;

    /// <summary>Cards offer only lists that still change; the kit detail screen also offers closed ones.</summary>
    public bool NeedsLiveBoard;

    private Kit kit;
    private KitRankBoard? board;

    public void Show(Kit shown)
    {
        kit = shown;
        Show(KitRankBoard.Of(kit));
    }

    public void OnClickRankList() => board?.Open();

    internal void Show(KitRankBoard? found)
    {
        board = found;
        RankListBtn.SetActive(found is { IsOffered: true } && (found.IsLive || !NeedsLiveBoard));
        // Without a board the button was just hidden, so the remaining fields keep what they held.
        if (found is null) return;
        RankListText.Text = Texts.Get(found.IsSettling ? TextId.KitRankSettling : TextId.KitRanking);
        PlayerHeadDefault.SetActive(found.Leader is null);
        LeaderHead.SetActive(found.Leader is not null);
        if (found.Leader is not { } leader) return;
        ShowHead(leader);
        SetTextWithEllipsis(PlayerNameText, found.IsSettling ? RankListText.Text : leader.playerName);
    }

    protected override void OnCreated() =>
        this.Listen(RankListTop1DataManager.Instance.LeadersAnswered, _ => Show(kit));

    private static void SetTextWithEllipsis(Text label, string value)
    {
        label.Text = value;
        var letters = new StringInfo(value);
        // Drops one text element at a time, so a surrogate pair is not split: "Marina" becomes
        // "Marin....", then "Mari....", until it fits. At zero only the dots remain; an empty
        // value skips the loop.
        for (var kept = letters.LengthInTextElements - 1; kept >= 0 && label.PreferredWidth > label.Owner.Rect!.Width; kept--)
            label.Text = (kept == 0 ? "" : letters.SubstringByTextElements(0, kept)) + Ellipsis;
    }

    private void ShowHead(ActRankListTop1ResDataConfig leader)
    {
        var heads = PlayerHeadManager.Instance;
        // If either name fails to parse, both go to their defaults. A number parses even without a
        // matching member, so a missing sprite falls back to the default one as well.
        if (!Enum.TryParse(leader.playerIcon, out PlayerIcon head) || !Enum.TryParse(leader.playerIconBg, out PlayerIconBg frame))
            (head, frame) = (default, default);
        PlayerHeadIcon.Sprite = heads.GetPlayerAvatarSprite($"{head}") ?? heads.GetPlayerAvatarSprite($"{default(PlayerIcon)}");
        PlayerHeadFrame.Sprite =
            heads.GetPlayerAvatarFrameSprite($"{frame}") ?? heads.GetPlayerAvatarFrameSprite($"{default(PlayerIconBg)}");
    }
}
