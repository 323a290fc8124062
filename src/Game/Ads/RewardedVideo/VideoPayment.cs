namespace Brenvale.Game.Ads;

/// <summary>How the player paid for what a video button offers.</summary>
public enum VideoPayment
{
    /// <summary>Not at all: there was no video, or it was closed early.</summary>
    None,

    /// <summary>With a video, or with an ad ticket that is spent already.</summary>
    Made,

    /// <summary>With an ad ticket that the feature's own reward request has to charge.</summary>
    OwedTicket,
}
