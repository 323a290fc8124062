namespace Brenvale.Game.Store;

/// <summary>What the sale gift dialog is opened with.</summary>
public sealed record SaleGiftPanelData
{
    /// <summary>The gift whose trigger fired.</summary>
    public int FromConfigId { get; init; }

    public int ShowConfigId { get; init; }

    /// <summary>0 unless the gift follows a character.</summary>
    public int RoleId { get; init; }

    public RarityLevel RarityLevel { get; init; }

    public bool IsHetero { get; init; }

    public bool IsShowScaleAnimation { get; init; } = true;
}
