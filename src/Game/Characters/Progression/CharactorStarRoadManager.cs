using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Game.Characters;

/// <summary>A character's star road: the steps along its constellation, open once all levels of its kit are unlocked.</summary>
public sealed class CharactorStarRoadManager : InnerSingleton<CharactorStarRoadManager>
{
    private const string Sheet = "TextureUI/Character/StarRoad";

    /// <summary>The outcome of a step; the record is already updated.</summary>
    public Signal<NetReply<ResCharactorData>> UpdateStarRoadAction { get; } = new();

    public void UpdateCharactorStarRoad(int charactorId, SendOptions? options = null) => CharactorStarLevelManager.Send(
        NetMessageId.ROLE_STAR_ROAD_UP, new ReqCharactorById { charId = charactorId }, options, reply =>
        {
            CharactorStarLevelManager.Instance.Adopt(reply.Data);
            UpdateStarRoadAction.Raise(reply);
        });

    public int GetCharactorConstellationNameId(int charactorId) => ConstellationOf(charactorId) is { } constellation
        ? NameIdOf(constellation)
        : 0;

    public int NameIdOf(CharactorConstellation constellation) =>
        LocalModelManager.Instance.ConstellationConfig_CharUp.GetBeanById((int)constellation)?.NameId ?? 0;

    public (Sprite? Large, Sprite? Small) GetConstellationSprites(int charactorId) => ConstellationOf(charactorId) is { } name
        ? (ResourcesManager.FindSprite(Sheet, $"Icon_{name}.png"), ResourcesManager.FindSprite(Sheet, $"Min_Icon_{name}.png"))
        : default;

    public bool GetStarRoadIsUnLock(int unlockKitId) => KitProgress(unlockKitId) is var (unlocked, all) && all > 0 && unlocked >= all;

    /// <summary>The unlocked and all levels of the character's kit, like "2/3"; the first number is red while levels lack.</summary>
    public string GetKitUnLockStr(CharactorData data)
    {
        var (unlocked, all) = KitProgress(data.MannerData);
        return all == 0 ? "" : unlocked < all ? $"<color=red>{unlocked}</color>/{all}" : $"{unlocked}/{all}";
    }

    /// <summary>Whether the road's unlock animation has been played.</summary>
    public bool GetStarRoadUnlockVal(int charactorId) => UnlockShown(charactorId).IsSet;

    public void SetStarRoadUnlockVal(int charactorId, int val) => UnlockShown(charactorId).Value = val;

    private static (int Unlocked, int All) KitProgress(int kit) => (
        PlayerDataManager.Instance.GetKitLockLevelCountByKitIncludeVip((Kit)kit),
        PlayerDataManager.Instance.GetKitLevelList((Kit)kit).Count);

    private static CharactorConstellation? ConstellationOf(int id) =>
        CharactorDataManager.Instance.GetCharactorDataById(id)?.charactorConstellation;

    private static StoredInt UnlockShown(int id) => new($"PlayStarRoadUnlockKey_{(CharacterEnum)id}", KeyStore.Account);
}
