namespace Brenvale.Game.Player;

/// <summary>An activity that also sells its whole kit on the kit detail screen.</summary>
public interface IKitSeller
{
    int GetLevelKitId();

    bool IsOverAllActived();

    /// <summary>The store product of the whole kit.</summary>
    string GetCurrentProductId();
}
