namespace Brenvale.Game.Ui;

/// <summary>A pop-up that some feature would like to show.</summary>
/// <param name="TryShow">Shows it if it is due, and tells whether it did.</param>
/// <param name="IsIndependent">It only greets the player; it never follows another pop-up.</param>
internal sealed record PopUpOffer(Func<bool> TryShow, bool IsIndependent);
