using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Game.Characters;

/// <summary>A character's star road: the steps along its constellation, open once all levels of its kit are unlocked.</summary>
public sealed class CharacterStarRoadManager : InnerSingleton<CharacterStarRoadManager>
{
    private const string Sheet = "TextureUI/Character/StarRoad";

    /// <summary>The outcome of a step; the record is already updated.</summary>
    public Signal<NetReply<ResCharactorData>> StarRoadAnswered { get; } = new();

    public void UpdateCharacterStarRoad(int characterId, SendOptions? options = null) => CharacterStarLevelManager.Send(
        NetMessageId.ROLE_STAR_ROAD_UP, new ReqCharactorById { charId = characterId }, options, reply =>
        {
            CharacterStarLevelManager.Instance.Adopt(reply.Data);
            StarRoadAnswered.Raise(reply);
        });

    /// <summary>How many of the kit's levels are unlocked, and how many there are.</summary>
    public static (int Unlocked, int All) KitProgress(int kit) => (
        PlayerDataManager.Instance.GetKitLockLevelCountByKitIncludeVip((Kit)kit),
        PlayerDataManager.Instance.GetKitLevelList((Kit)kit).Count);

    public int GetCharacterConstellationNameId(int characterId) => ConstellationOf(characterId) is { } constellation
        ? NameIdOf(constellation)
        : 0;

    public int NameIdOf(CharacterConstellation constellation) =>
        LocalModelManager.Instance.ConstellationConfig_CharUp.GetBeanById((int)constellation)?.NameId ?? 0;

    public (Sprite? Colored, Sprite? Gray) GetConstellationSprites(int characterId) => ConstellationOf(characterId) is { } name
        ? (ResourcesManager.FindSprite(Sheet, $"Icon_{name}.png"), ResourcesManager.FindSprite(Sheet, $"Icon_{name}.png_gray"))
        : default;

    public bool GetStarRoadIsUnlocked(int unlockKitId) => KitProgress(unlockKitId) is var (unlocked, all) && all > 0 && unlocked >= all;

    /// <summary>Whether the road's unlock animation has been played.</summary>
    public bool GetStarRoadUnlockVal(int characterId) => UnlockShown(characterId).IsSet;

    public void SetStarRoadUnlockVal(int characterId, int val) => UnlockShown(characterId).Value = val;

    private static CharacterConstellation? ConstellationOf(int id) =>
        CharacterDataManager.Instance.GetCharacterDataById(id)?.CharacterConstellation;

    private static StoredInt UnlockShown(int id) => new($"PlayStarRoadUnlockKey_{(CharacterEnum)id}", KeyStore.Account);
}
