using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>The gacha's button on my world and the city list.</summary>
public sealed class GachaEntrance : FeatureEntrance
{
    /// <summary>With so many finished models the button appears.</summary>
    internal const int Models = 15;

    protected override GameState Panel => GameState.GachaPanel;

    protected override bool IsOpen => Gacha.IsActivated() && PlayerDataManager.Instance.CanShowActivityPanelAboutMainUi();

    protected override int ModelsNeeded => Models;

    protected override bool HasRedPoint => Gacha.IsShowRedPoint();

    protected override IEnumerable<Signal> Changes => [Gacha.EntranceChanged];

    private static GachaManager Gacha => GachaManager.Instance;

    public override void OnEnterClick()
    {
        if (Gacha.IsEnd()) Gacha.ShowEnded();
        else base.OnEnterClick();
    }
}
