using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>The end of the city list.</summary>
public sealed class ComingSoonItem : Component
{
    public Text TitleName = null!;

    protected override void OnEnabled() => TitleName.Text = Texts.Get(TextId.MoreCitiesComing);
}
