using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.StarChallenge;

/// <summary>A floor: the picture of the model that it brings, behind the shutters of its stars.</summary>
public sealed class StarFloorPage : Component
{
    private const float Pause = 0.5f;
    private const float SweepSeconds = 0.9f;

    private List<StarCell> cells = [];

    public RewardPicture Picture = null!;
    public GridLayout Grid = null!;
    public StarCell Cell = null!;
    public SceneObject Sweep = null!;
    public SceneObject Sparks = null!;

    /// <param name="opening">The star that <see cref="Open"/> will open; 0 for none.</param>
    public void Show(ChallengeStarFloorData floor, int opening = 0)
    {
        var columns = Math.Max((int)Math.Sqrt(floor.levelList.Count), 1);
        Picture.ShowBundle($"CS_{floor.rewardLevelId}", $"CS_{floor.rewardLevelId}");
        (Grid.Columns, Grid.CellSize) = (columns, new Vector2(Grid.Owner.Rect!.Width / columns));
        cells = Cell.ShowCopies(floor.levelList.Index(), (cell, star) => cell.Show(Look(star.Item, opening), star.Index, columns));
    }

    /// <summary>Opens a star. A floor that is complete then gleams.</summary>
    public void Open(ChallengeStarFloorData floor, int star, Action onDone) => CallLater(() => cells[star - 1].Open(() =>
    {
        Show(floor);
        if (floor.floorState == ChallengeStarFloorState.Finish) CallLater(() => Gleam(onDone), Pause);
        else CallLater(onDone, Pause);
    }), Pause);

    /// <summary>Until its opening is over, the star that it brings next keeps dark.</summary>
    private static ChallengeStarLevelState Look(ChallengeStarLevelData star, int opening) =>
        opening == 0 ? star.state
        : star.poolId == opening ? ChallengeStarLevelState.Challenging
        : star.state == ChallengeStarLevelState.Challenging ? ChallengeStarLevelState.Locked : star.state;

    private void Gleam(Action onDone)
    {
        HomeUi.PlaySound("sparkle");
        var way = Grid.Owner.Rect!.Width;
        Sweep.SetActive(true);
        Sweep.LocalPosition = Sweep.LocalPosition with { X = -way };
        Animate.LocalX(Sweep, way, SweepSeconds).OnDone(() =>
        {
            Sweep.SetActive(false);
            Sparks.SetActive(true);
            CallLater(onDone, Pause);
        });
    }
}
