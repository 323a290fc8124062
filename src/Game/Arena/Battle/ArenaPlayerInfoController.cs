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
    public ArenaTierController tierImage = null!;
    public Text playerNameText = null!;
    public Text userIdText = null!;
    public Text tierNameTxt = null!;
    public Text hornorScoreTxt = null!;
    public Text collectPercentTxt = null!;
    public Text sequenceWinTxt = null!;
    public Text buildPowerTxt = null!;
    public ArenaPowerBox PowerBox = null!;

    private static ArenaManager Arena => ArenaManager.Instance;

    /// <param name="isPlayerAni">Lets the numbers of a new opponent hop.</param>
    public void SetData(ArenaBaseData data, bool isPlayerAni)
    {
        userID = data.userId;
        Avatar.Show(data.avatar, data.avatarFrame);
        Avatar.Get<Button>()!.Enabled = $"{userID}" != ProfileUi.MyId;
        playerNameText.Text = data.name;
        userIdText.Text = $"ID {userID}";
        var tier = Arena.ComputerTierByHonorScore(data.score);
        tierImage.SetData(tier);
        tierNameTxt.Text = Arena.GetTierNameById(tier);
        hornorScoreTxt.Text = Texts.Number(data.score);
        collectPercentTxt.Text = Texts.Percent(data.completePercent * 100, "0.00");
        sequenceWinTxt.Text = $"{data.win}";
        buildPowerTxt.Text = Texts.Number(data.totalBuildPower);
        PowerBox.Fill(data);
        if (isPlayerAni) Hop();
    }

    private void Hop()
    {
        Animate.Kill(this);
        var hops = Animate.Sequence(this);
        foreach (var number in new[] { hornorScoreTxt, collectPercentTxt, sequenceWinTxt, buildPowerTxt })
        {
            number.Owner.LocalScale = Vector3.One;
            hops.Append(Animate.Scale(number.Owner, HopScale, HopSeconds)).Append(Animate.Scale(number.Owner, 1, HopSeconds));
        }
    }

    private void OnShowPower() => PowerBox.Owner.SetActive(true);

    private void OnClickGoTo() => OtherPlayerDataManager.Instance.ShowOtherPlayerInfo($"{userID}");
}
