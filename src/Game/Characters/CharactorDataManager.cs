/*
 * Holds the shared character list and the callbacks about changes to it. The lookups and counts
 * return constants and do not search allCharactorDatas, so adding an entry there does not make
 * GetCharactorDataById find it.
 */
using Brenvale.Game.Framework;

namespace Brenvale.Game.Characters;

/// <summary>The characters that the player has.</summary>
public sealed class CharactorDataManager : InnerSingleton<CharactorDataManager>
{
    /// <summary>
    /// A plain delegate field, null until someone subscribes: invoke it with a null check, and
    /// subscribe with += because = drops earlier handlers.
    /// </summary>
    [Pending("characters")]
    public Action<int>? CharacterUnlockStateChange;

    [Pending("characters")]
    public Action<int, int>? CharactPiecesChange;

    [Pending("characters")]
    public Action<int>? CharacterInfoRewardStateChange;

    [Pending("characters")]
    public bool IsAllCharactorDatasRedPoint() => false;

    [Pending("characters")]
    public bool CharactorIsUnlocked(int id) => false;

    [Pending("characters")]
    public int GetMaxUnLockCharactorId() => 0;

    /// <summary>
    /// Builds a new empty list on each call, so changing the result does not touch
    /// allCharactorDatas.
    /// </summary>
    [Pending("characters")]
    public List<CharactorData> GetCharactorDatasByTag(int tag) => [];

    [Pending("characters")]
    public int UnLockCharactorCount => 0;

    [Pending("characters")]
    public List<CharactorData> allCharactorDatas { get; } = [];

    [Pending("characters")]
    public Action? CharactorInfoSyncCompletedFromServer;

    [Pending("characters")]
    public void InitFormServer()
    {
    }

    [Pending("characters")]
    public void UnlockAllCharactor()
    {
    }

    [Pending("characters")]
    public bool IsHaveUnlockCharator() => false;

    [Pending("characters")]
    public CharactorData? GetCharactorDataById(int id) => null;

    [Pending("characters")]
    public CharactorData? GetCharactorByPieceType(GoodsType piece) => null;

    [Pending("characters")]
    public void ChangeCharactorPieceCountById(int id, int change)
    {
    }

    [Pending("characters")]
    public bool HasCharactorData(int id) => false;

    /// <summary>
    /// A call with the id alone binds to the one-parameter overload, so this one runs only when a
    /// level is passed explicitly.
    /// </summary>
    [Pending("characters")]
    public bool CharactorIsUnlocked(int id, CharactorLevel level = CharactorLevel.First) => false;
}
