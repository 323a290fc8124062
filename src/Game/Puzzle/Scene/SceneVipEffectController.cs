using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Store;

namespace Brenvale.Game.Puzzle;

/// <summary>Opens a door for members in the automatic show, and takes their camera through it.</summary>
public sealed class SceneVipEffectController : Component
{
    /// <summary>The name of the object that holds the wings of the door.</summary>
    public const string DoorName = "VIP_DOOR";

    // The camera has come close by then.
    private const float OpensAfter = 5;

    // The seconds of the flight that are spent at the door.
    private const float VisitStart = 4;
    private const float VisitEnd = 17;
    private List<Tween> wings = [];

    public SceneObject? VipDoorObj { get; private set; }

    public SceneObject? NormalCameraObj { get; private set; }

    public SceneObject? VipCameraObj { get; private set; }

    internal static bool IsVip => VipDataManager.Instance.IsShowMonthTakeEffect();

    /// <param name="door">The spin of each of its wings is how far that opens.</param>
    /// <param name="show">Has the camera of everybody else's show.</param>
    public void Init(SceneObject door, SceneObject show)
    {
        (VipDoorObj, NormalCameraObj, wings) = (door, show.FindDeep("ShowCamera"), door.GetAllBelow<Tween>(true));
        foreach (var wing in wings) (wing.Starts, wing.Loops, wing.Delay, wing.Ease) = (false, 1, OpensAfter, Ease.InOutSine);
        VipCameraObj = Resources.Load<SceneObject>("prefab/Puzzle/MemberCamera").OrNone()?.Copy(show);
        if (VipCameraObj.OrNone()?.Get<Timeline>() is { } flight) MoveTo(flight, wings);
        SetDoorAniActive(false);
    }

    /// <summary>A door that is opened begins from its closed state.</summary>
    public void SetDoorAniActive(bool isActive)
    {
        foreach (var wing in wings)
        {
            if (isActive) wing.Restart();
            else wing.Stop();
        }
    }

    public void SetCameraActive()
    {
        var isVip = IsVip;
        SetDoorAniActive(isVip);
        NormalCameraObj.OrNone()?.SetActive(!isVip);
        VipCameraObj.OrNone()?.SetActive(isVip);
    }

    protected override void OnCreated() => this.Listen(PuzzleManager.Instance.KitStateChanged, OnKitStateChanged);

    /// <summary>Moves the part of the flight that is written for a door at the origin.</summary>
    private static void MoveTo(Timeline flight, List<Tween> wings)
    {
        var place = wings.Aggregate(Vector3.Zero, (sum, wing) => sum + wing.Owner.Position) / Math.Max(wings.Count, 1);
        foreach (var track in flight.Tracks)
        {
            track.Keys = track.Keys.ConvertAll(key => key.Time is < VisitStart or > VisitEnd
                ? key
                : new TimelineKey { Time = key.Time, Position = key.Position + place, LookAt = key.LookAt + place });
        }
    }

    private void OnKitStateChanged(FinishPanelModelState state)
    {
        if (state == FinishPanelModelState.AutoShow) SetCameraActive();
    }
}
