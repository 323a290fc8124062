namespace Brenvale.Game.Store;

/// <summary>The gift packs with fixed contents.</summary>
public enum ReturnGiftType
{
    None = 0,
    OneYuanGifgPackage = 1,
    ValueGifgPackage = 2,
    ReturnGiftPackage = 3,
    ReturnValueGiftPackage = 4,
}
