using System.Globalization;
using System.Text.Json.Serialization;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Protocol;

/// <summary>One task: what opens it, whom it asks for and what it pays.</summary>
public sealed class MysteryBattleItemData
{
    public int id;

    /// <summary>1 when it is done for today.</summary>
    public int status;
    public int type;
    public int unlockCity = -1;
    public int unlockLevel = -1;
    public int unlockRoleCount;
    public int dispatchRoleLevel;

    /// <summary>Stars and sparks, such as 2_3.</summary>
    public string dispatchRoleStar = "";
    public int rolePositionCount;
    public int rewardTeamId;
    public int rewardID;
    public int rewardNumber;

    // What the first, the second and the third character add.
    public int rewardNumber1;
    public int rewardNumber2;
    public int rewardNumber3;

    /// <summary>Percent.</summary>
    public int vip;

    /// <summary>Zeros for a task that asks for no stars.</summary>
    [JsonIgnore]
    public (int Stars, int Sparks) NeededStars => dispatchRoleStar.Split('_') is [var stars, var sparks]
        && int.TryParse(stars, CultureInfo.InvariantCulture, out var whole)
        && int.TryParse(sparks, CultureInfo.InvariantCulture, out var part) ? (whole, part) : default;

    public static MysteryBattleItemData Of(SecretLevel_SecretLevel row) => new()
    {
        id = row.Id,
        type = row.Type,
        unlockCity = row.UnlockCity,
        unlockLevel = row.UnlockLevel,
        unlockRoleCount = row.UnlockRoleCount,
        dispatchRoleLevel = row.DispatchRoleLevel,
        dispatchRoleStar = row.DispatchRoleStar,
        rolePositionCount = row.RolePositionCount,
        rewardTeamId = row.RewardTeamId,
        rewardID = row.RewardID,
        rewardNumber = row.RewardNumber,
        rewardNumber1 = row.RewardNumber1,
        rewardNumber2 = row.RewardNumber2,
        rewardNumber3 = row.RewardNumber3,
        vip = row.Vip,
    };

    /// <summary>A part of the reward as VIP players get it: rounded up, each part by itself.</summary>
    public int Raised(int number, bool isVip) => isVip ? (int)MathF.Ceiling((float)number * (vip + 100) / 100) : number;

    /// <summary>What some characters add to the reward.</summary>
    public int AddedBy(int characters, bool isVip) => characters is < 1 or > 3
        ? 0
        : new[] { rewardNumber1, rewardNumber2, rewardNumber3 }.Take(characters).Sum(number => Raised(number, isVip));
}
