namespace Brenvale.Game.Player;

/// <summary>An activity that also sells its whole kit on the kit detail screen.</summary>
public interface IKitSeller
{
    int GetLevelKitId();

    bool IsOverAllActivated();

    /// <summary>Whether it has the kit on sale, and the player still lacks a part of it.</summary>
    bool SellsKit { get; }

    /// <summary>The store product of the whole kit.</summary>
    string GetCurrentProductId();
}
