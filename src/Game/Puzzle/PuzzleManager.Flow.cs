using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Puzzle;

/// <summary>Starting, finishing, replaying and leaving a level.</summary>
public sealed partial class PuzzleManager
{
    /// <summary>Chooses the level for a later <see cref="StartPuzzle"/> without a name.</summary>
    public void SetCurrentPuzzleName(PuzzleName name)
    {
        if (IsEnterBattle) return;
        CurrentLevel = LastLevel = name;
        PlayerDataManager.Instance.SetLastLevel(name);
    }

    /// <summary>Makes the running level lead to another screen than the one that it was started from, to which that leads back.</summary>
    public void LeadTo(Action open) => Return.Destination = open;

    /// <summary>Starts a level, after its download if it needs one; does nothing while another one runs.</summary>
    /// <param name="name">None for the level that <see cref="SetCurrentPuzzleName"/> has chosen.</param>
    /// <param name="options">What a feature wants of the level; null for an ordinary one.</param>
    public void StartPuzzle(PuzzleName name = PuzzleName.None, PlayOptions? options = null) =>
        new LevelStart(this, options ?? new PlayOptions()).Run(name);

    /// <summary>The level's scene has loaded.</summary>
    internal void Enter(PuzzleConfig scene)
    {
        Scene = scene;
        Use(scene.CurrentCameraController);
    }

    internal void Use(SLCameraControl? camera)
    {
        if (camera == null || camera == CameraControl) return;
        (CameraControl, CurrentCamera) = (camera, camera.CameraCam);
        camera.Turned.Add(TurnEnded.Raise);
        camera.Turning.Add(Turning.Raise);
    }

    /// <summary>The level shows its finished model instead of the play.</summary>
    public bool ShowsFinish() => IsFinished || IsPreviewMode;

    /// <summary>Pays and records a level whose last piece stands.</summary>
    public void Finish() => new LevelFinish(this).Run();

    /// <summary>Changes to the finished model.</summary>
    internal void ShowFinish()
    {
        SlotsChanged.Raise();
        FinishChanged.Raise();
    }

    public void Replay() => new LevelReplay(this).Run();

    /// <summary>A transition covers the screen: time for the change that it hides.</summary>
    public void OnScreenCovered(SwitchStatus transition)
    {
        // The player may have left the level meanwhile.
        if (Scene == null) return;
        if (transition == SwitchStatus.Switch_PuzzleFinish) FinishCovered.Raise();
        if (transition == SwitchStatus.Switch_Replay) new LevelReplay(this).ShowLevelAgain();
    }

    /// <param name="isGivenUp">The player gave a stair level up, which is reported.</param>
    /// <param name="endsRun">Ends a combo run instead of going on to its next level.</param>
    /// <param name="goesHome">Goes back to the home screens.</param>
    public void ExitBattle(bool isGivenUp = false, bool endsRun = false, bool goesHome = true) =>
        new LevelExit(this).Run(isGivenUp, endsRun, goesHome);

    /// <summary>Adds bought seconds to the clock of an activity level.</summary>
    public void AddTime(float value, int addTimeType = 0)
    {
        StairPlay.Current?.ReportExtraTime(CurrentLevel, addTimeType);
        TimeAdded.Raise(value, true);
    }

    public void SetPieceCount(int count) => PieceNum = count;

    public void SetLeftPieceCount(int count) => LeftPieceNum = count;

    /// <summary>Notes that the level has a new best time; the result screen takes the note back.</summary>
    /// <param name="beatsEarlier">False for the first time of all, which is nothing to celebrate.</param>
    public void SetNewRecord(bool isNew, bool beatsEarlier = false) => (IsNewRecord, HasBeatenTime) = (isNew, beatsEarlier);

    /// <summary>Says what the result screen has to pay for this finish.</summary>
    public void SetReward(LevelReward reward) => Reward = reward;

    /// <summary>The kit's detail screen goes on with the guide that has led into its level.</summary>
    public void SetKitInfoFromGuide(bool isFromGuide) => IsKitInfoFromGuide = isFromGuide;

    public void SetKitGuideType(GuideIdType guide) => KitGuideType = guide;

    /// <summary>The level and its missing pieces in one number, as reports tell them.</summary>
    public int GetProgressCode() => CurrentLevel == PuzzleName.None ? 0 : (int)CurrentLevel * 10000 + LeftPieceNum;
}
