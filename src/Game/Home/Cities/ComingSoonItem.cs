using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>The end of the city list.</summary>
public sealed class ComingSoonItem : Component
{
    public Text titleName = null!;

    protected override void OnEnabled() => titleName.Text = Texts.Get(TextId.MoreCitiesComing);
}
