/*
 * Starts from the row of the config table and is brought up to date by Adopt with the server's
 * values. Until then the box has no goods and the default status.
 */
using System.Globalization;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>A box that opens for tokens of the first seven days.</summary>
public sealed class SevenSignBoxData(NewUserGuide_TaskTokenReward row)
{
    public int Id => row.Id;

    public int NeedToken { get; private set; } = row.NeedToken;

    /// <summary>The models in it.</summary>
    public List<int> RewardLevelList { get; private set; } =
        [.. row.RewardLevel.Split('_', StringSplitOptions.RemoveEmptyEntries).Select(id => int.Parse(id, CultureInfo.InvariantCulture))];

    /// <summary>The goods in it.</summary>
    public List<CBagItem> RewardItemList { get; private set; } = [];

    public SevenSignStatus TaskStatus { get; private set; }

    /// <summary>
    /// The first model stands for the box; without models this is the value 0.
    /// </summary>
    public PuzzleName RewardLevel => (PuzzleName)RewardLevelList.FirstOrDefault();

    /// <summary>
    /// Replaces everything but Id. The lists are those of the message, not copies.
    /// </summary>
    internal void Adopt(SevenSignBoxInfo data)
    {
        NeedToken = data.needToken;
        RewardLevelList = data.model;
        RewardItemList = data.itemList;
        TaskStatus = data.status;
    }
}
