/*
 * Shows an activity's rules in one of two text views, plain or scrolling. Init only keeps the data
 * and OnStart fills the views from it, so Init has to come first. When a guide opened the panel,
 * its last step is laid over the rules.
 */
using Brenvale.Engine;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.Hub;

/// <summary>The rules of an activity.</summary>
public sealed class ActivityHelpPanel : DataPanelBase
{
    public Text Title = null!;
    public RuleList Body = null!;
    public RuleList ScrolledBody = null!;
    public SceneObject ScrollBodyObj = null!;
    public Button CloseBtn = null!;

    /// <summary>The dialog's frame and the title over its edge, which a guide lights.</summary>
    public SceneObject WithTitle = null!;

    /// <summary>
    /// Stays null when Init gets other data; OnStart then fills nothing, and closing only hides the
    /// panel.
    /// </summary>
    private ActivityHelpData? help;

    public override void Init(object? data) => help = data as ActivityHelpData;

    public override void Reset()
    {
    }

    public void OnCloseBtnClick()
    {
        UIManager.Instance.HideUI(GameState.ActivityHelpPanel);
        // Comes after hiding, so that a guide goes on without this panel in its way.
        help?.OnClosed?.Invoke();
    }

    protected override void OnStart()
    {
        if (help is null) return;

        Title.Text = Texts.Get(help.GuideType == GuideIdType.PetHome ? TextId.PetHomeRules : TextId.HowToPlay);
        ScrollBodyObj.SetActive(help.IsShowScrollBody);
        Body.Owner.SetActive(!help.IsShowScrollBody);
        var body = help.IsShowScrollBody ? ScrolledBody : Body;
        body.Show(help.BodyTextStr == "" ? Texts.Get(help.BodyLanguageId) : help.BodyTextStr);
        // Needs the text set above, since the preferred height follows from it.
        if (help.IsShowScrollBody) ScrollBodyObj.Rect!.ShrinkTo(ScrolledBody.PreferredHeight);
        if (help.IsGuide && ExplainsRules(help.GuideType)) EventGuide.ExplainRules(help.GuideType, WithTitle, CloseBtn);
    }

    /// <summary>
    /// Guides of other types open the rules without the explaining step.
    /// </summary>
    private static bool ExplainsRules(GuideIdType guide) =>
        guide is GuideIdType.TravelDiary or GuideIdType.GraffitiChamber or GuideIdType.CharacterLottery or GuideIdType.WorkShop
            or GuideIdType.PetHomeBattle or GuideIdType.Adventure or GuideIdType.ChallengeStar or GuideIdType.Championships
            or GuideIdType.Tower or GuideIdType.AttributeTower;
}
