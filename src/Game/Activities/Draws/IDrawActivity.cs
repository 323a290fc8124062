using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Draws;

/// <summary>A gacha, as the shared draw flow and screens see it.</summary>
public interface IDrawActivity
{
    DrawSetup Setup { get; }

    /// <summary>While false, a request shows the end dialog and is not sent.</summary>
    bool IsRunning { get; }

    /// <summary>Its kits in the order of the details screen; kits that are missing here come last.</summary>
    IReadOnlyList<int> DetailsKits { get; }

    /// <summary>The text above the odds on the details screen.</summary>
    string Rules { get; }

    /// <summary>Tells that it is over, and leads away from its screens.</summary>
    void ShowEnded();

    /// <summary>Runs after the counts of a shop list have been adopted.</summary>
    void OnShopListed(GachaShopData shop)
    {
    }

    /// <summary>Runs when an offer has been paid and granted, for analytics.</summary>
    void OnBought(GachaShopItemData offer)
    {
    }

    /// <summary>Runs when the player closes the shop.</summary>
    void OnShopClosed()
    {
    }
}
