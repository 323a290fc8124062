/*
 * Describes one pet through values set by its creator, an image path derived from its id, and
 * fixed answers about unlocking.
 */
using Brenvale.Game.Framework;

namespace Brenvale.Game.Pets;

/// <summary>One pet.</summary>
public sealed class PetData
{
    [Pending("pets")]
    public bool IsUnLock { get; set; }

    /// <summary>
    /// The enum's name is part of the path: CangShu gives TextureUI/PetIcon/Pet_CANGSHU, so
    /// renaming a member changes which image is looked up.
    /// </summary>
    [Pending("pets")]
    public string PetImgFilePath => $"TextureUI/PetIcon/Pet_{m_PetId.ToString().ToUpperInvariant()}";

    [Pending("pets")]
    public string PetImgKitFilePath => PetImgFilePath;

    [Pending("pets")]
    public string PetImgKitGrayFilePath => PetImgFilePath;

    [Pending("pets")]
    public PetRarityLevel RarityLevel { get; init; }

    [Pending("pets")]
    public int GetMannerCharacterId { get; init; }

    [Pending("pets")]
    public PetEnum m_PetId;

    [Pending("pets")]
    public int UnlockStateValue => 0;

    /// <summary>
    /// While this is false, PassRewards lists pet pieces among the ordinary rewards.
    /// </summary>
    [Pending("pets")]
    public bool IsCanUnlock => false;

    [Pending("pets")]
    public string GetMannerPiece => "";

    [Pending("pets")]
    public GoodsType PetNormalUnlockType { get; init; }

    [Pending("pets")]
    public int PieceCount => 0;
}
