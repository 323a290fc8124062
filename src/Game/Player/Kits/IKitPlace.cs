namespace Brenvale.Game.Player;

/// <summary>Answers questions about kits that another activity may answer, too.</summary>
public interface IKitPlace
{
    /// <summary>The activity with the lowest place answers first. A new one comes last.</summary>
    int KitPlace => int.MaxValue;
}
