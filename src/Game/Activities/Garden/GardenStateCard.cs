/*
 * Turns the garden's state into a headline, a note, buttons and a countdown. Show redraws the
 * whole card from one set of data and makes it visible. The card does not work out the next state
 * itself: when the countdown ends, it has the manager query the server silently.
 */
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Garden;

/// <summary>Tells what the garden is doing, until when, and offers what can be done. Hidden until the server has answered.</summary>
public sealed class GardenStateCard : Component
{
    private const float Centred = -46;

    public SceneObject News = null!;
    public Image FlowerImg = null!;
    public Text Headline = null!;
    public Text Note = null!;
    public SceneObject TimeLeft = null!;
    public Text Time = null!;
    public SceneObject MainBtn = null!;
    public Text MainBtnText = null!;
    public SceneObject SkipBtn = null!;
    public Text SkipPrice = null!;

    private static CivilizationTreeManager Garden => CivilizationTreeManager.Instance;

    public void Show(CivilizationTreeGlobalData data)
    {
        var state = data.civilizationTreeStateType;
        // Shows the runs left of all runs: 2 used of 5 gives 3/5.
        var runs = Texts.Labelled(TextId.GardenRunsLeft, $"{data.openMaxTimes - data.openTimes}/{data.openMaxTimes}");
        // The third value is the text of the main button, and 0 means no button. States not named
        // here, whatever their value, are shown as a new season.
        var (headline, note, button) = state switch
        {
            CTreeStateType.NotOpen => (Texts.Get(TextId.GardenReady), runs, TextId.GardenStart),
            CTreeStateType.OnHook => (Texts.Get(TextId.GardenGrowing), runs, TextId.GardenPick),
            CTreeStateType.OnHookFinish => (Texts.Get(TextId.GardenRipe), runs, TextId.GardenPick),
            CTreeStateType.Cooling => (Texts.Get(TextId.GardenResting), runs, 0),
            CTreeStateType.EndTime => Lines(Texts.Get(TextId.GardenTomorrow, data.civilizationTreeType.Name)),
            _ => (Texts.Get(TextId.GardenNewSeason), Texts.Get(TextId.GardenNewSeasonText), TextId.WelfareGo),
        };
        Owner.SetActive(true);
        FlowerImg.Sprite = Garden.GetFlowerSprite(data.civilizationTreeType);
        (Headline.Text, Note.Text) = (headline, note);
        MainBtn.SetActive(button > 0);
        if (button > 0) MainBtnText.Text = Texts.Get(button);
        // Only growing and resting can be skipped. The price is set in any case, but is seen only
        // with the button.
        SkipBtn.SetActive(state is CTreeStateType.OnHook or CTreeStateType.Cooling);
        SkipPrice.Text = Texts.Number(data.stateBuyDiamond);
        // Without buttons the news moves to the Centred offset. This reads ActiveSelf, so it must
        // come after both buttons have been switched.
        News.Rect!.AnchoredPosition = new(0, MainBtn.ActiveSelf || SkipBtn.ActiveSelf ? 0 : Centred);
        // A state with a stateTime of 0 has no end to count down to, so the clock is hidden and no
        // query is planned.
        ShowTime(data.stateTime > 0);
    }

    /// <summary>The first line of a text as the headline, the others as the note; there is no button.</summary>
    private static (string Headline, string Note, int Button) Lines(string text) =>
        text.Split('\n', 2) is [var first, var others] ? (first, others, 0) : (text, "", 0);

    /// <summary>When the time is over the server knows what comes next.</summary>
    private void ShowTime(bool isLimited)
    {
        TimeLeft.SetActive(isLimited);
        if (isLimited) Countdown.Show(Time, Garden.StateEnd, onEnded: () => Garden.Query(_ => { }, isSilent: true));
    }
}
