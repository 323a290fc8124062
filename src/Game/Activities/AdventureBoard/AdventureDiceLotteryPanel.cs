/*
 * Spins through numbers ever more slowly and stops on Data.Cells, which is settled before the spin
 * begins. The routine Draw hides the button until the result stands, and Show sets number, text
 * and arrow for each step. Data.OnConfirmed is called from OnClosedByPlayer.
 */
using System.Collections;
using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.AdventureBoard;

/// <summary>Draws how far the player is sent on or back, and lets the engine go.</summary>
internal sealed class AdventureDiceLotteryPanel : DrawPanel<DrawnMove>
{
    private const int Steps = 16;
    private const float FirstStep = 0.05f, SlowerEachTime = 1.12f;

    /// <summary>
    /// Only for show: the result need not be among these numbers.
    /// </summary>
    private static readonly int[] wheel = [1, -2, 3, -1, 4, -3, 2];

    public Text TargetNumText = null!;
    public Text WayText = null!;
    public SceneObject BackArrow = null!;
    public SceneObject OnArrow = null!;
    public SceneObject ButtonObj = null!;

    protected override void OnStart() => StartRoutine(Draw());

    protected override void OnClosedByPlayer() => Data.OnConfirmed();

    private IEnumerator Draw()
    {
        ButtonObj.SetActive(false);
        var seconds = FirstStep;
        for (var i = 0; i < Steps; i++)
        {
            Show(wheel[i % wheel.Length]);
            HomeUi.PlaySound("count");
            yield return Wait.Seconds(seconds);
            // The pauses grow from 0.05 to about 0.27 seconds, some 2.1 seconds in all.
            seconds *= SlowerEachTime;
        }

        Show(Data.Cells);
        HomeUi.PlaySound(Data.Cells < 0 ? "lose" : "reward");
        yield return Animate.Scale(TargetNumText.Owner, 1.3f, 0.15f);
        yield return Animate.Scale(TargetNumText.Owner, 1, 0.15f);
        ButtonObj.SetActive(true);
    }

    /// <summary>
    /// A 3 reads "+3", while -2 brings its own sign; 0 has no sign and counts as the way on.
    /// </summary>
    private void Show(int cells)
    {
        TargetNumText.Text = cells > 0 ? $"+{cells}" : $"{cells}";
        WayText.Text = Texts.Get(cells < 0 ? TextId.AdventureBack : TextId.AdventureOn);
        BackArrow.SetActive(cells < 0);
        OnArrow.SetActive(cells >= 0);
    }
}
