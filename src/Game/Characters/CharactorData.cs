/*
 * Describes one character by id, unlock state, form and level. The queries return constants and
 * read none of the fields, so setting Id or passing a record to SetSimpleData does not alter their
 * answers.
 */
using Brenvale.Game.Framework;
using Brenvale.Protocol;

namespace Brenvale.Game.Characters;

/// <summary>One character and how far the player has come with it.</summary>
public sealed class CharactorData
{
    [Pending("characters")]
    public int Id;

    [Pending("characters")]
    public bool IsUnlocked() => false;

    [Pending("characters")]
    public bool IsCanUnlock() => false;

    [Pending("characters")]
    public bool IsPromotionExchanged() => false;

    [Pending("characters")]
    public bool IsPromotionShown() => false;

    [Pending("characters")]
    public bool GetCanUnlockByFinishPuzzleCount() => false;

    [Pending("characters")]
    public bool GetCharUnlockGuideFinishStatus() => false;

    [Pending("characters")]
    public bool GetCharUnlockFirstLevelGuideFinishStatus() => false;

    [Pending("characters")]
    public bool GetCharUnlockSecondGuideFinishStatus() => false;

    /// <summary>
    /// A separate field from Id: writing one leaves the other as it was.
    /// </summary>
    [Pending("characters")]
    public int m_Id;

    [Pending("characters")]
    public bool isLevelCharactor;

    [Pending("characters")]
    public string GetName(int form = -1) => "";

    [Pending("characters")]
    public bool IsOpen() => false;

    [Pending("characters")]
    public bool IsUnLockedFromLocalData() => false;

    [Pending("characters")]
    public bool IsUnlockByLevelFromLocalData(CharactorLevel form) => false;

    [Pending("characters")]
    public void ClearSimpleData()
    {
    }

    [Pending("characters")]
    public void SetSimpleData(CharactorSynData record)
    {
    }

    /// <summary>
    /// Yields the enum's zero value whatever Id holds, so it cannot serve to identify the
    /// character.
    /// </summary>
    [Pending("characters")]
    public CharacterEnum characterEnum => default;

    [Pending("characters")]
    public int CurrentLevel => 0;

    /// <summary>
    /// Differs from IsUnlocked only in the case of one letter; they are two independent methods, so
    /// check which one a caller uses.
    /// </summary>
    [Pending("characters")]
    public bool IsUnLocked() => false;

    [Pending("characters")]
    public bool IsUnLockedByLevel(CharactorLevel form) => false;
}
