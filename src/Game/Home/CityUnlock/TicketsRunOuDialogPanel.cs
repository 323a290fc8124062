using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Home;

/// <summary>Says that the plane tickets have run out.</summary>
public sealed class TicketsRunOuDialogPanel : Component
{
    [Pending("home")]
    public Action? OnClickYesAction;
}
