using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.SecondWorld;

/// <summary>What one account knows of its first seven days.</summary>
internal sealed class SevenSignProgress
{
    public List<SevenSignTaskData> Tasks { get; } =
        LocalModelManager.Instance.NewUserGuide_TaskUserGuide.GetAllBeans().Select(row => new SevenSignTaskData(row)).ToList();

    public List<SevenSignBoxData> Boxes { get; } =
        LocalModelManager.Instance.NewUserGuide_TaskTokenReward.GetAllBeans().Select(row => new SevenSignBoxData(row)).ToList();

    public int LoginDays { get; set; }

    public bool HasRedPoint { get; set; }

    /// <summary>Null before the server's first reply.</summary>
    public Deadline? End { get; set; }

    /// <summary>The free character pieces were asked for.</summary>
    public bool IsAskingForPieces { get; set; }
}
