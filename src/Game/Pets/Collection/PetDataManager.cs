using Brenvale.Engine;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>The collection of pets. The server says which of them the player has.</summary>
public sealed partial class PetDataManager : InnerSingleton<PetDataManager>
{
    private const int UnlockReport = 2;
    private const float DeliverySeconds = 1;

    private readonly AccountLocal<List<PetData>> pets =
        new(() => [.. LocalModelManager.Instance.Pet_Pet.GetAllBeans().Select(row => new PetData(row))]);

    /// <summary>Raised when a pet's celebration is over and it can appear.</summary>
    public Signal<PetEnum> AnimationEnded { get; } = new();

    public Signal<PetEnum> PetUnlocked { get; } = new();

    /// <summary>Raised when a pet's pack was bought or restored, a moment before the pet arrives.</summary>
    public Signal<PayProductEnum> PackBought { get; } = new();

    public List<PetData> GetAllPetDatas() => pets.Value;

    /// <summary>Open pets first, then those that can be unlocked, those of the player, those at home.</summary>
    public List<PetData> GetAllSortedPetDatas() =>
    [
        .. pets.Value.OrderByDescending(pet => pet.IsOpen).ThenByDescending(pet => pet.UnlockStateValue)
            .ThenByDescending(pet => pet.InviteStatus).ThenByDescending(pet => pet.PetId),
    ];

    public List<PetData> GetAllUnlockPetDatas() => GetAllSortedPetDatas().FindAll(pet => pet.IsUnlocked);

    public List<PetData> GetCanInvitePetDatas() => pets.Value.FindAll(pet => pet is { IsUnlocked: true, InviteStatus: false });

    public int GetTotalPetCount() => pets.Value.Count(pet => pet.IsOpen);

    public PetData? GetPetDataByPetId(PetEnum pet) => pets.Value.Find(data => data.PetId == pet);

    public PetData? GetPetDataByPetPieceId(GoodsType piece) => pets.Value.Find(pet => pet.PetNormalUnlockType == piece);

    public bool IsPetCanUnlock(PetEnum pet) => GetPetDataByPetId(pet) is { IsCanUnlock: true };

    public List<Pet_PetGift> GetPetGiftList() => [.. LocalModelManager.Instance.Pet_PetGift.GetAllBeans().OrderBy(gift => gift.Id)];

    public Sprite? GetGuidePetSprite() => Resources.Load<Sprite>("TextureUI/Pet/Other/Pet_Guide");

    /// <summary>Forgets what the server told, before its whole list is applied.</summary>
    public void ClearSimplePetDatas()
    {
        foreach (var pet in pets.Value)
        {
            pet.Take(new PetUnlockData());
            pet.PositionId = -1;
        }
    }

    /// <summary>Takes the server's records; a pet that they don't name stays as it is.</summary>
    public void UpdatePetDataFromServer(List<PetUnlockData> records)
    {
        foreach (var record in records) GetPetDataByPetId((PetEnum)record.petId)?.Take(record);
        ThinkingMgr.Instance.DispatchUserProperties(ThinkingPropertyKey.asset_pet, pets.Value.Count(pet => pet.IsUnlocked));
    }

    /// <summary>Seats the pets as the pet home's places say.</summary>
    public void UpdateAllPetPointDatas(List<PetPoint> points)
    {
        foreach (var pet in pets.Value)
        {
            pet.PositionId = points.Find(point => point.petId == (int)pet.PetId)?.id ?? -1;
            if (pet.InviteStatus) pet.IsNew = false;
        }
    }

    /// <summary>Spends the pieces of a pet. <paramref name="onReply"/> also gets failures.</summary>
    public void RequestPetUnlock(PetEnum pet, Action<NetReply<PetUnlockData>> onReply) => NetWorkManager.Instance.Send<PetUnlockData>(
        NetMessageId.PET_SYNTHESID, new PetUnLockReq((int)pet), reply =>
        {
            if (reply.Data is { } record && (reply.IsOk || reply.Code == PetCode.Owned)) Welcome(record);
            onReply(reply);
        }, new() { AlertOnFailure = false });

    /// <summary>The server owns the pet as soon as it has the receipt; the pet home's record brings it.</summary>
    public void HandleBuyPetPackageSuccess(PayProductEnum product, bool isFromRestore)
    {
        PackBought.Raise(product);
        var home = PetHomeManager.Instance;
        home.CallLater(() => home.RequestGetGlobalData(isShowLoading: !isFromRestore), DeliverySeconds);
    }

    private void Welcome(PetUnlockData record)
    {
        UpdatePetDataFromServer([record]);
        var pet = (PetEnum)record.petId;
        if (GetPetDataByPetId(pet) is { } data)
        {
            data.IsNew = true;
            PlayerDataManager.Instance.SetGoods(data.PetNormalUnlockType, record.pieceCount);
        }

        PetUnlocked.Raise(pet);
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_pet_collect, UnlockReport, record.petId, 1);
    }
}
