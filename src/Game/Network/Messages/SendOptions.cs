using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Network;

/// <summary>What the player sees of a message. The defaults are those of <see cref="NetMessageData"/>.</summary>
public sealed record SendOptions
{
    /// <summary>For messages in the background: no loading panel and no dialog.</summary>
    public static SendOptions Silent => new() { ShowLoading = false, AlertOnFailure = false };

    /// <summary>Shows the network loading panel meanwhile.</summary>
    public bool ShowLoading { get; init; } = true;

    /// <summary>The loading panel dims the screen.</summary>
    public bool DimScreen { get; init; }

    /// <summary>Hides the loading panel at the end; unless set, only a message that showed it does.</summary>
    public bool? HideLoading { get; init; }

    /// <summary>Tells the player when no readable answer came.</summary>
    public bool AlertOnFailure { get; init; } = true;

    /// <summary>Asks the player to try again when no answer came; the callback gets the failure only if the player declines.</summary>
    public bool OfferRetry { get; init; }

    /// <summary>What that question says.</summary>
    public int RetryText { get; init; } = TextId.ConnectionLost;

    /// <summary>Without any network, says so and sends nothing.</summary>
    public bool AlertWithoutNetwork { get; init; }

    /// <summary>Runs when the player closes the alert of a failure or of the missing network.</summary>
    public Action? OnAlertClosed { get; init; }

    /// <summary>For a request that must count once across calls or restarts; every other call gets a new one.</summary>
    public string? Uuid { get; init; }

    public int TimeoutSeconds { get; init; } = 15;

    /// <summary>
    /// Waits for the changes of goods that are under way: replies out of order would leave a stale count. A request whose reply is an
    /// <see cref="IGoodsTotals"/> waits without it.
    /// </summary>
    public bool InTurn { get; init; }

    /// <summary>Why the request changes goods, for the reports.</summary>
    public GoodsScenes? Scenes { get; init; }

    /// <summary>The callback is skipped if this was destroyed meanwhile.</summary>
    public EngineObject? Owner { get; init; }
}
