/*
 * Draws one cell of the chart and plays the change that a step made to it. Show stores the new
 * cell and puts everything in its final look, remembering the former state and obstacle size;
 * Play, called after it, starts from those and animates towards the new look. A tap is only
 * reported through Tapped, with the cell's data, and the listener decides what it does.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.TreasureHunt;

/// <summary>One cell of the sea chart: what lies there, and until it is opened, a mark of its own and the fog that one can lift.</summary>
public sealed class TreasureHuntGridItem : Component
{
    private const string Doors = "TextureUI/Activity/TreasureHunt/TreasureHuntLevel/TH_";
    private const int Marks = 7;
    private const float FogSeconds = 0.5f, SinkSeconds = 0.7f;

    public Image IconImage = null!;
    public Text IconNumText = null!;
    public SceneObject ObstacleParentObj = null!;
    public Text ResPropsNumText = null!;
    public PanelGroup CloseObj = null!;
    public Image MarkImage = null!;
    public SceneObject FogObj = null!;
    public SceneObject DisableObj = null!;
    public SceneObject PerspectiveObj = null!;
    public SceneObject DoorArrow = null!;
    public SceneObject StartObj = null!;

    /// <summary>Rises when the cell has taken energy.</summary>
    public SceneObject SpentObj = null!;

    private TreasureHuntCaseData? cell;
    private TreasureHuntGridStatus state;

    // What was shown before, from which the next step is played.
    private TreasureHuntGridStatus stateBefore;
    /// <summary>
    /// Taken at the start of Show, before ShowContent sets the new size.
    /// </summary>
    private Vector3 sizeBefore;

    public Signal<TreasureHuntCaseData> Tapped { get; } = new();

    /// <summary>
    /// Needs a cell, so Show must have run; the same holds for IsDone and ObstacleSize.
    /// </summary>
    private bool IsObstacle => cell!.type == TreasureHuntGridType.Obstacle;

    private bool IsDone => cell!.state == TreasureHuntGridStatus.OpenedAndFinished;

    /// <summary>How much of an obstacle is left. One that has lost something never looks almost gone.</summary>
    private float ObstacleSize
    {
        // The extra 1 counts only after something was paid. An obstacle of 10 has size 1 when
        // untouched and (1 + 1) / 11, about 0.18, with 9 paid, where the plain share would be 0.1.
        get
        {
            var (left, rest) = (cell!.num - cell.costPowerNum, cell.costPowerNum > 0 ? 1 : 0);
            return (left + rest) / (float)Math.Max(cell.num + rest, 1);
        }
    }

    /// <param name="leadsOn">An open door leads to another floor.</param>
    public void Show(TreasureHuntCaseData shown, bool leadsOn)
    {
        (stateBefore, sizeBefore) = (cell is null ? shown.state : state, ObstacleParentObj.LocalScale);
        (cell, state) = (shown, shown.state);
        // Stops what an earlier Play left running, which would otherwise go on changing the alpha
        // and scales set below.
        Animate.Kill(CloseObj);
        Animate.Kill(IconImage.Owner);
        Animate.Kill(ObstacleParentObj);
        // An earlier lifting of the fog may have left it transparent.
        CloseObj.Alpha = 1;
        // The cover is off in the perspective states, so their content can be seen.
        CloseObj.Owner.SetActive(
            state is TreasureHuntGridStatus.CanNotOpen or TreasureHuntGridStatus.CanOpen or TreasureHuntGridStatus.BeLocked);
        FogObj.SetActive(state == TreasureHuntGridStatus.CanOpen);
        // The mark depends on the position alone and so stays the same at each redraw: position 9
        // gives mark 2.
        MarkImage.Sprite = Resources.Load<Sprite>($"hunt/mark_{cell.pos % Marks}");
        DisableObj.SetActive(state is TreasureHuntGridStatus.BeLocked or TreasureHuntGridStatus.BeLockedPerspective);
        PerspectiveObj.SetActive(state is TreasureHuntGridStatus.CannotOpenPerspective or TreasureHuntGridStatus.CanOpenPerspective
            or TreasureHuntGridStatus.BeLockedPerspective);
        DoorArrow.SetActive(leadsOn && IsDone && cell.type == TreasureHuntGridType.LevelRewardDoor);
        StartObj.SetActive(cell.type == TreasureHuntGridType.StartPoint);
        // A finished cell is empty at once; Play brings its content back for the moment in which
        // it sinks.
        ShowContent(isShown: !IsDone);
    }

    /// <summary>Shows what a step has done to this cell, after <see cref="Show"/>.</summary>
    public void Play(TreasureHuntUseType use)
    {
        if (use == TreasureHuntUseType.None) return;

        SpentObj.SetActive(false);
        // Switched off and on again so that it starts anew at each step. The comparison relies on
        // the order of the TreasureHuntUseType values.
        SpentObj.SetActive(use >= TreasureHuntUseType.Clear);
        var wasClosed = stateBefore is not (TreasureHuntGridStatus.OpenedNotFinish or TreasureHuntGridStatus.OpenedAndFinished);
        if (wasClosed) LiftFog();
        // Content that was merely uncovered stays as Show left it; only a finished cell or a
        // clearing step goes on to the sinking.
        if (!IsDone && use != TreasureHuntUseType.Clear) return;

        ShowContent(isShown: true);
        var content = IsObstacle ? ObstacleParentObj : IconImage.Owner;
        // ShowContent has just set the new size, so the old one is put back for the animation to
        // start from.
        if (IsObstacle) content.LocalScale = sizeBefore;
        // Waits 0.5 seconds for the fog if the cell was closed, then takes 0.7. A finished cell
        // shrinks to nothing and is switched off, while a partly cleared obstacle stops at its
        // remaining size and stays.
        Animate.Scale(content, IsDone ? 0 : ObstacleSize, SinkSeconds).Ease(Ease.InSine).Delay(wasClosed ? FogSeconds : 0)
            .OnDone(() => content.SetActive(!IsDone));
    }

    private void LiftFog()
    {
        // Show has already hidden the cover of an opened cell, so it must return before it can
        // fade.
        CloseObj.Owner.SetActive(true);
        FogObj.SetActive(true);
        HomeUi.PlaySound("whoosh");
        Animate.Fade(CloseObj, 0, FogSeconds).OnDone(() => CloseObj.Owner.SetActive(false));
    }

    private void ShowContent(bool isShown)
    {
        var sprite = cell!.type switch
        {
            TreasureHuntGridType.Reward => "TextureUI/Icon/Icon/icon_fcoin.png",
            TreasureHuntGridType.ChallengeLevel => "hunt/rival",
            TreasureHuntGridType.LevelRewardDoor => $"{Doors}{cell.rewardId}",
            _ => null,
        };
        // Cell types without a sprite, obstacles among them, show no icon.
        IconImage.Owner.SetActive(isShown && sprite is not null);
        IconImage.Owner.LocalScale = Vector3.One;
        if (sprite is not null) IconImage.Sprite = Resources.Load<Sprite>(sprite);
        IconNumText.Text = cell.type == TreasureHuntGridType.Reward ? Texts.Times(cell.num) : "";
        ObstacleParentObj.SetActive(isShown && IsObstacle);
        // The lower bound keeps the scale above zero.
        ObstacleParentObj.LocalScale = new(Math.Max(ObstacleSize, 0.01f));
        // What is still to be paid: 10 with 4 paid reads -6.
        ResPropsNumText.Text = $"-{cell.num - cell.costPowerNum}";
    }

    private void OnBgBtnClick()
    {
        // Before the first Show there is no cell to report, so the tap is dropped.
        if (cell is not null) Tapped.Raise(cell);
    }
}
