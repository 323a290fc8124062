using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.ComboChallenge;

/// <summary>The rules of the combo challenge, and the models that a run can have.</summary>
public sealed class CombosPopHelpPanel : DataPanelBase
{
    /// <summary>Input of the guide, which points at the rules.</summary>
    public const bool Guided = true;

    private const float GuideDelay = 0.1f;

    private static readonly int[] rules = [1603, 1604, 1605, 1606, 1607, 1608, 1734];

    public CombosLevelInfoItem LevelRow = null!;
    public RuleList Rules = null!;
    public Button CloseBtn = null!;

    public override void Init(object? data)
    {
        if (data is Guided) CallLater(() => EventGuide.ExplainRules(GuideIdType.Combos, Rules.Owner, CloseBtn), GuideDelay);
    }

    public override void Reset()
    {
    }

    protected override void OnStart()
    {
        Rules.Show(string.Join('\n', rules.Select(id => Texts.Get(id))));
        LevelRow.ShowCopies(CombosPopManager.Instance.RunModels, (row, models) => row.Init(models));
    }

    private void OnCloseClick() => HomeUi.Close(GameState.CombosPopHelpPanel);
}
