namespace Brenvale.Server;

/// <summary>What a gacha can give. The guaranteed draws take the first three in this order.</summary>
internal enum PrizeKind
{
    Model,
    FirstPiece,
    SecondPiece,
    Goods,
}
