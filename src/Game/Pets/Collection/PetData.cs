using Brenvale.Engine;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>One pet: its row, and what the server tells of it.</summary>
public sealed class PetData(Pet_Pet row)
{
    private const float Hundredth = 0.01f;

    private readonly StoredBool isNew = new($"PetIsFirstEnterWhenUnlockKey_{row.Id}", KeyStore.Account);

    public PetEnum PetId => (PetEnum)row.Id;

    public string PetName => Texts.Get(row.NameId);

    public PetRarityLevel RarityLevel => (PetRarityLevel)row.RarityLevel;

    public GoodsType PetNormalUnlockType => (GoodsType)row.NormalUnlockType;

    public int PetNormalUnlockNeedCount => row.NormalUnlockNeedCount;

    public string GetMannerPiece => row.GetMannerPiece;

    public List<PetGetManner> GetMannerPieceList => [.. GetMannerPiece.Split('_').Select(part => (PetGetManner)IdList.Number(part))];

    /// <summary>The only way to this pet's pieces; the first one when its row names several.</summary>
    public PetGetManner Way => GetMannerPieceList is [var only] ? only : PetGetManner.ClimbTowerActivity;

    /// <summary>The character to whom the pet belongs; 0 for none.</summary>
    public int GetMannerCharacterId => row.GetMannerCharacterId;

    public PayProductEnum ProductEnumId => (PayProductEnum)row.ProductEnumId;

    public bool IsSold => row.ProductEnumId > 0;

    /// <summary>The tokens that it finds in a minute.</summary>
    public int OutputTime => row.Output;

    /// <summary>How long it searches, in hours.</summary>
    public int LimitTime => row.TimeLimit;

    public int AiId => row.PetAiId;

    public float MoveSpeed => row.Speed * Hundredth;

    public float TurnSpeed => row.Turn * Hundredth;

    public float Radius => row.PrefabRadius * Hundredth;

    public float Height => row.PrefabHeight * Hundredth;

    public float PrefabSize => row.PrefabSizeMultiple * Hundredth;

    public bool IsOpen => row.IsOpen == 1;

    public bool IsUnlocked { get; private set; }

    /// <summary>It has something for the player.</summary>
    public bool IsCanTriggerPop { get; private set; }

    public int EventTimes { get; private set; }

    public int GiftTimes { get; private set; }

    /// <summary>Its place in the pet home; -1 for none.</summary>
    public int PositionId { get; set; } = -1;

    public bool InviteStatus => PositionId > 0;

    public int PieceCount => PlayerDataManager.Instance.GetGoods(PetNormalUnlockType);

    public bool IsCanUnlock => UnlockStateValue == PetUnlockStatus.CanUnlock;

    public PetUnlockStatus UnlockStateValue => IsUnlocked ? PetUnlockStatus.Unlock
        : IsOpen && PieceCount >= PetNormalUnlockNeedCount ? PetUnlockStatus.CanUnlock
        : PetUnlockStatus.Locked;

    /// <summary>Set from the unlock until the player has seen the pet in one of the lists.</summary>
    public bool IsNew
    {
        get => isNew.Value;
        set
        {
            if (isNew.Value != value) isNew.Value = value;
        }
    }

    public string PetImgFilePath => $"TextureUI/PetIcon/Pet_{UpperName}";

    private string UpperName => PetId.ToString().ToUpperInvariant();

    public Sprite? LoadPetImage() => Resources.Load<Sprite>(PetImgFilePath);

    public Sprite? LoadPetHeadIconImage() => Resources.Load<Sprite>($"TextureUI/Pet/Other/PetHome_point_{UpperName}");

    internal void Take(PetUnlockData record)
    {
        (IsUnlocked, IsCanTriggerPop) = (record.unlockState == 1, record.eventState == 1);
        (EventTimes, GiftTimes) = (record.eventTimes, record.giftTimes);
    }
}
