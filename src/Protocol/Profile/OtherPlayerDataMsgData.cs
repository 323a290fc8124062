using System.Text.Json.Serialization;

namespace Brenvale.Protocol;

/// <summary>All that a visitor learns of a player.</summary>
public sealed class OtherPlayerDataMsgData
{
    public string userId = "";
    public int totalLike;
    public int lookHome;
    public int allLevels_CN;

    /// <summary>Badges as "id_level_wins".</summary>
    public List<string> achievementId = [];

    /// <summary>The pet home, if visitors are led to it.</summary>
    public PetHomeConfigResData? allHomeData;
    public List<PlayerCardInfo> cardList = [];
    public List<PlayerLoverChar> loveCharIdList = [];
    public int lookRoomId;
    public SmallHouseItemData? allLandRoom;

    /// <summary>1 hides the card from others, 0 shows it, and a negative value was not sent.</summary>
    public int closeShare = -1;

    /// <summary>Values by their <see cref="ProfileKeys"/>. Another client wrote them, so they may hold anything.</summary>
    [JsonExtensionData]
    public Dictionary<string, object?> Saved { get; set; } = [];
}
