using Brenvale.Game.Framework;

namespace Brenvale.Game.Pets;

/// <summary>One pet.</summary>
public sealed class PetData
{
    [Pending("pets")]
    public bool IsUnLock => false;

    [Pending("pets")]
    public string PetImgKitFilePath => "";

    [Pending("pets")]
    public string PetImgKitGrayFilePath => "";

    [Pending("pets")]
    public int GetMannerCharacterId => 0;

    [Pending("pets")]
    public PetEnum m_PetId;

    [Pending("pets")]
    public int UnlockStateValue => 0;

    [Pending("pets")]
    public bool IsCanUnlock => false;

    [Pending("pets")]
    public string GetMannerPiece => "";

    [Pending("pets")]
    public GoodsType PetNormalUnlockType => 0;

    [Pending("pets")]
    public int PieceCount => 0;
}
