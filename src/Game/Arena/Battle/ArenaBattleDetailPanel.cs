using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>
/// Plays a battle that the server has decided: characters, models and building times are compared one after another, and each adds its
/// score to both sides. The player's model stands behind it.
/// </summary>
public sealed class ArenaBattleDetailPanel : DataPanelBase
{
    private const float SecondsBefore = 1;
    private const float CountSeconds = 0.4f;
    private const float Headroom = 1.2f;

    private static readonly int[] stages = [TextId.ArenaCharacterScore, TextId.ArenaModelScore, TextId.ArenaTimeScore];

    private ArenaMatchResultData? result;
    private int stage;

    public ArenaBattleSide MySide = null!;
    public ArenaBattleSide OtherSide = null!;
    public Text StageText = null!;

    /// <summary>The player's share of all points so far; the rest is the opponent's.</summary>
    public Image MyTopProgressImg = null!;
    public SceneObject TopParticleSystemObj = null!;

    private static UIManager Ui => UIManager.Instance;

    public override void Init(object? data)
    {
        result = data as ArenaMatchResultData;
        if (result is not { myMatchScore: { } mine, opponentMatchScore: { } others }) return;

        var longest = (float)Math.Max(mine.totalScore, others.totalScore) * Headroom;
        MySide.Show(mine, isOwn: true, longest);
        OtherSide.Show(others, isOwn: false, longest);
        MoveShare(0.5f);
        CallLater(ShowCompareItem, SecondsBefore);
    }

    public override void Reset()
    {
    }

    protected override void OnStart() => GameManager.Instance.OrNone()?.SoundManager.OrNone()?.PlaySoundBg("Arean");

    private void ShowCompareItem()
    {
        MySide.ShowStage(stage);
        OtherSide.ShowStage(stage);
        StageText.Text = Texts.Get(stages[stage]);
        HomeUi.PlaySound("whoosh");
        Get<Animator>()!.Play("Stage");
    }

    /// <summary>The clip of a stage calls it when both have slid in, and <see cref="OnGone"/> when they have slid out.</summary>
    private void OnShown()
    {
        MySide.AddScore(CountSeconds);
        OtherSide.AddScore(CountSeconds);
        HomeUi.PlaySound("count");
        var (mine, all) = (MySide.Score, MySide.Score + OtherSide.Score);
        MoveShare(all > 0 ? (float)(mine / all) : 0.5f);
    }

    private void OnGone()
    {
        if (++stage < stages.Length) ShowCompareItem();
        else ShowArenaBattleResult();
    }

    private void MoveShare(float share)
    {
        Animate.Float(MyTopProgressImg, () => MyTopProgressImg.FillAmount, value =>
        {
            MyTopProgressImg.FillAmount = value;
            TopParticleSystemObj.Rect!.AnchoredPosition = new((value - 0.5f) * MyTopProgressImg.Rect!.Area.Width, 0);
        }, share, CountSeconds);
    }

    private void ShowArenaBattleResult() => Ui.ShowUIWithInputData(GameState.ArenaResultPanel, UIGroup.SECOND, result);
}
