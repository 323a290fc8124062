namespace Brenvale.Game.Ui;

/// <summary>A notice with a bar that fills up.</summary>
public sealed class BroadCastAccumulativePayData : BroadCastBaseData
{
    private static readonly GameState[] BroadcastScreens =
    [
        GameState.MainUI, GameState.MyWorld, GameState.KitUI, GameState.AchievementPanel, GameState.ArenaPanel,
            GameState.StorePanel, GameState.Setting,
    ];

    public BroadCastAccumulativePayData() => Reset();

    public string Title { get; set; } = "";

    public string IconNum { get; set; } = "";

    public string Info { get; set; } = "";

    /// <summary>Where the bar begins, 0 to 1.</summary>
    public float CurrentProgress { get; set; }

    /// <summary>Where it ends.</summary>
    public float TargetProgress { get; set; }

    /// <summary>Shows the picture, with the title beside it.</summary>
    public bool IsShowImage { get; set; }

    /// <summary>Runs when the bar is filled.</summary>
    public Action? FinishCallBack { get; set; }

    public override void Reset()
    {
        Type = BroadCastType.Accumulative_Pay;
        (Title, IconNum, Info) = ("", "", "");
        CurrentProgress = 0;
        TargetProgress = 0;
        IsShowImage = false;
        FinishCallBack = null;
    }

    public override bool IsCanBroadCast(GameState state) => BroadcastScreens.Contains(state);
}
