/*
 * Shows one player's data before a battle and opens either the power's parts or the player's
 * profile on a tap. SetData fills everything in one pass, including the hidden power box, and
 * keeps the id that OnClickGoTo needs later. Hop runs last and only on request.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Profile;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>One player before a battle: rank, honor, collection, wins and building power. The power's parts open on a tap.</summary>
public sealed class ArenaPlayerInfoController : Component
{
    private const float HopSeconds = 0.1f;
    private const float HopScale = 1.3f;

    private int userID;

    public PlayerAvatar Avatar = null!;
    public ArenaTierController TierImage = null!;
    public Text PlayerNameText = null!;
    public Text UserIdText = null!;
    public Text TierNameTxt = null!;
    public Text HonorScoreTxt = null!;
    public Text CollectPercentTxt = null!;
    public Text SequenceWinTxt = null!;
    public Text BuildPowerTxt = null!;
    public ArenaPowerBox PowerBox = null!;

    private static ArenaManager Arena => ArenaManager.Instance;

    /// <param name="isPlayerAni">Lets the numbers of a new opponent hop.</param>
    public void SetData(ArenaBaseData data, bool isPlayerAni)
    {
        userID = data.userId;
        Avatar.Show(data.avatar, data.avatarFrame);
        // The player's own avatar gets no working button. The ids are compared as text.
        Avatar.Get<Button>()!.Enabled = $"{userID}" != ProfileUi.MyId;
        PlayerNameText.Text = data.name;
        UserIdText.Text = $"ID {userID}";
        var tier = Arena.ComputeTierByHonorScore(data.score);
        TierImage.SetData(tier);
        TierNameTxt.Text = Arena.GetTierNameById(tier);
        HonorScoreTxt.Text = Texts.Number(data.score);
        // The value arrives as a fraction, so 0.125 is passed on as 12.5.
        CollectPercentTxt.Text = Texts.Percent(data.completePercent * 100, "0.00");
        SequenceWinTxt.Text = $"{data.win}";
        BuildPowerTxt.Text = Texts.Number(data.totalBuildPower);
        PowerBox.Fill(data);
        if (isPlayerAni) Hop();
    }

    private void Hop()
    {
        // A hop still running is stopped first, or two would scale the same numbers. It may stop
        // half-way, which is why each scale is set back to 1 below.
        Animate.Kill(this);
        var hops = Animate.Sequence(this);
        foreach (var number in new[] { HonorScoreTxt, CollectPercentTxt, SequenceWinTxt, BuildPowerTxt })
        {
            number.Owner.LocalScale = Vector3.One;
            // Each number grows and shrinks in 0.2 seconds, one after another, so all four take
            // 0.8 seconds.
            hops.Append(Animate.Scale(number.Owner, HopScale, HopSeconds)).Append(Animate.Scale(number.Owner, 1, HopSeconds));
        }
    }

    /// <summary>
    /// SetData has already filled the box, so it only needs to be made active.
    /// </summary>
    private void OnShowPower() => PowerBox.Owner.SetActive(true);

    private void OnClickGoTo() => OtherPlayerDataManager.Instance.ShowOtherPlayerInfo($"{userID}");
}
