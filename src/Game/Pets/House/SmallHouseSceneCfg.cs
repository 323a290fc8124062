using Brenvale.Engine;
using Brenvale.Game.Puzzle;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>
/// The scene of the small house: the player's own one while it is furnished or behind the home screens, or that of a visited player.
/// </summary>
public sealed class SmallHouseSceneCfg : PlacingScene
{
    private const float FloorTop = 0.9f;
    private static readonly int hiddenLayers = Layers.Mask("Ground", "Default");

    // Downloads that are under way, by the bundle's piece and placement.
    private readonly HashSet<(int Tag, int Id, string Uuid)> loading = [];
    private SmallHouseItemData? room;

    public SceneObject GroundItemParentTrans = null!;
    public SceneObject BuildItemParentTrans = null!;
    public SceneObject DecorateItemParentTrans = null!;

    /// <summary>One child a floor, in the order of their rows: light and air that fit it.</summary>
    public SceneObject Effect = null!;

    /// <summary>To the edge of the floor.</summary>
    protected override float StartRange => 36;

    private static SmallHouseManager House => SmallHouseManager.Instance;

    /// <summary>Brings the scene in line with a room.</summary>
    public void Show(SmallHouseItemData shown)
    {
        room = shown;
        ShowEffect(shown.groundBaseId);
        var names = shown.setDecoratePoint.Select(point => point.uuid).ToHashSet();
        foreach (var gone in Pieces.Where(piece => !piece.IsUnplaced && !names.Contains(piece.UUID)).ToList()) Remove(gone.UUID);
        foreach (var point in shown.setDecoratePoint) Put(point);
    }

    /// <summary>Sets up a new copy for the player to place.</summary>
    /// <param name="then">Told whether the piece can be had.</param>
    public void AddNew(HouseModelBase model, Action<bool> then)
    {
        model.LoadTemplate(template =>
        {
            then(template != null);
            if (template == null || IsDestroyed || IsEditing || !TakesTaps) return;
            Select(Add(model, template, ContainerOf(model), DecorateObjItem.Unplaced, new(new(0, FloorTop, 0), 1, 0)));
        });
    }

    public override void Store(DecorateObjItem piece, Action<int?> then) => House.RequestEditModelItem(piece, then);

    public override void PutAway(DecorateObjItem piece, Action<int?> then) => House.RequestDeleteModelItem(
        new() { type = DeleteHouseModelReq.One, uuid = piece.UUID, id = piece.Model.Id, tag = piece.Model.Tag }, then);

    /// <summary>Decorations may stand on models, and models may not touch each other.</summary>
    protected override bool IsBlocked(DecorateObjItem piece) =>
        piece.Model.Tag == HousePointTag.Model && piece.IsBlocked(DecorateObjItem.BlockingTag);

    protected override void OnCreated()
    {
        base.OnCreated();
        BuildItemParentTrans.SetActive(false);
        DecorateItemParentTrans.SetActive(false);
        if (House.RoomInSight is { } coming) ShowEffect(coming.groundBaseId);
        this.Listen(SceneLoadManager.Instance.SceneSwitching, OnSceneSwitching);
        this.Listen(UIManager.PanelOpening, OnPanelShown);
    }

    private void OnSceneSwitching(string scene)
    {
        if (scene != Shell.SmallHouseState.SceneName) ViewCamera.Mask &= ~hiddenLayers;
    }

    private void OnPanelShown(GameState state)
    {
        if (state == GameState.MyWorld) ViewCamera.Mask |= hiddenLayers;
    }

    private void Put(SmallHouseSetModelPoint point)
    {
        var place = PiecePlace.Of(point.pointInfoList);
        if (FindPiece(point.uuid) is { } known)
        {
            known.SetStoredPlace(place);
            return;
        }

        if (House.FindModel(point.id, point.tag) is not { } model) return;
        Load(model, point.uuid, template =>
        {
            if (template != null && room?.setDecoratePoint.Find(other => other.uuid == point.uuid) is { } wanted)
                Place(model, template, point.uuid, PiecePlace.Of(wanted.pointInfoList));
        });
    }

    /// <summary>Everything else stays hidden until there is a floor to stand on.</summary>
    private void Place(HouseModelBase model, SceneObject template, string uuid, PiecePlace place)
    {
        Add(model, template, ContainerOf(model), uuid, place);
        if (model.Type != HouseModelType.Ground) return;

        BuildItemParentTrans.SetActive(true);
        DecorateItemParentTrans.SetActive(true);
    }

    /// <summary>Asks once for each placement, however often the room is shown. An answer after the scene's end is dropped.</summary>
    private void Load(HouseModelBase model, string uuid, Action<SceneObject?> then)
    {
        var key = (model.Tag, model.Id, uuid);
        if (!loading.Add(key)) return;

        model.LoadTemplate(template =>
        {
            loading.Remove(key);
            if (!IsDestroyed) then(template);
        });
    }

    private SceneObject ContainerOf(HouseModelBase model) => model.Type switch
    {
        HouseModelType.Ground => GroundItemParentTrans,
        HouseModelType.Build => BuildItemParentTrans,
        _ => DecorateItemParentTrans,
    };

    private void ShowEffect(int floor)
    {
        var index = House.Data.IndexOfFloor(floor);
        if (index < 0) return;
        for (var i = 0; i < Effect.Children.Count; i++) Effect.Children[i].SetActive(i == index);
    }
}
