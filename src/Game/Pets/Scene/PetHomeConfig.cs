using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Puzzle;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>The island of the pets: <see cref="Show"/> brings it in line with the record of a home.</summary>
public sealed class PetHomeConfig : PlacingScene
{
    /// <summary>The tag of water, build points and closed areas, on which no decoration may stand.</summary>
    private const string BlockingTag = "NotPlaceArea";
    private const float PetDistance = 26;
    private const float ZoomSeconds = 0.7f;

    private static readonly GameState[] panelsThatTakeTaps =
    [
        GameState.BuildHowToGetDialog, GameState.PetHomeLevelExchange, GameState.PetTokenDetailsPanel, GameState.ActivityHelpPanel,
        GameState.CommonDialog, GameState.PetInteractivePopPanel,
    ];

    private List<AreaGround> areas = [];
    private List<BuildPlace> buildPlaces = [];
    private List<PetPlace> petPlaces = [];
    private PetHomeConfigResData? home;
    private int shownSky;
    private (Vector3 Point, float Distance, float Yaw, float Pitch)? earlierView;
    private Vector3 middle;

    /// <summary>Where the player's decorations hang.</summary>
    public SceneObject DecorateParentTrans = null!;

    /// <summary>Free ground of the first area, where a new decoration appears.</summary>
    public SceneObject NewPlace = null!;

    /// <summary>One child a sky, in their order: its light and its air.</summary>
    public SceneObject EffectList = null!;

    /// <summary>Where the sun, the moon or whatever else belongs to a sky hangs.</summary>
    public SceneObject SkyPlace = null!;

    /// <summary>The model with a part for each area.</summary>
    public SceneObject Island = null!;
    public SceneObject BoxObj = null!;

    /// <summary>Within the first area.</summary>
    protected override float StartRange => 14;

    private static PetHomeManager Home => PetHomeManager.Instance;

    [ReturnsLive]
    private SLCameraControl View => ViewCamera.Get<SLCameraControl>()!;

    /// <param name="mode">What the player places now.</param>
    /// <param name="showsFlags">The flags of areas and build points are in sight.</param>
    public void Show(PetHomeConfigResData shown, PetHomeEditMode mode, bool showsFlags, int skyId)
    {
        home = shown;
        ShowSky(skyId);
        ShowDecorations(shown.decorateRes);
        foreach (var area in areas) area.Show(StateOf(area.Number), showsFlags && mode != PetHomeEditMode.Pet, HasNoDecorations(shown));
        foreach (var place in buildPlaces)
        {
            var point = shown.unlockFurnitureList.Find(point => point.id == place.Number);
            place.Show(point?.furnitureId ?? 0, point is { state: 1 }, mode == PetHomeEditMode.Build && showsFlags);
        }

        foreach (var place in petPlaces)
        {
            var point = shown.petPointList.Find(point => point.id == place.Number);
            place.Owner.SetActive(point is not null && point.IsOpen());
            place.Show((PetEnum)Math.Max(0, point?.petId ?? 0), mode == PetHomeEditMode.Pet, mode == PetHomeEditMode.None && !Home.IsVisit);
        }

        BoxObj.SetActive(Home.IsBoxThere && !Home.IsVisit);
    }

    [ReturnsLive]
    public PetPlace? FindPetPlace(int number) => petPlaces.Find(place => place.Number == number);

    [ReturnsLive]
    public BuildPlace? FindBuildPlace(int number) => buildPlaces.Find(place => place.Number == number);

    [ReturnsLive]
    public AreaGround? FindArea(int number) => areas.Find(area => area.Number == number);

    /// <summary>Enlarges one flag of the places for pets, or of the build points.</summary>
    public void ChooseFlag(ColliderEventEnum kind, int number)
    {
        foreach (var place in petPlaces) place.Choose(kind == ColliderEventEnum.PetFlag && place.Number == number);
        foreach (var place in buildPlaces) place.Flag.Choose(kind == ColliderEventEnum.BuildFlag && place.Number == number);
    }

    /// <summary>Brings the camera close to a pet, which waits. The other pets are out of sight meanwhile.</summary>
    public void GoToPet(int number)
    {
        if (FindPetPlace(number) is not { } place) return;

        foreach (var other in petPlaces) other.Walker.SetActive(other == place);
        place.Meet(ViewCamera.Owner.Position, isNear: true);
        LookAt(place.Walker.Position + new Vector3(0, 2, 0), PetDistance);
    }

    /// <summary>Turns the camera round what it looks at.</summary>
    public void Turn(Vector2 pixels) => View.Orbit.Drag(pixels);

    /// <summary>Brings the camera back, and lets the pet walk on.</summary>
    public void LeavePet(int number)
    {
        foreach (var place in petPlaces) place.Walker.SetActive(true);
        FindPetPlace(number)?.Meet(ViewCamera.Owner.Position, isNear: false);
        LookBack();
    }

    /// <summary>Shows the whole island with its sky.</summary>
    public void LookAtAll() => LookAt(middle, View.Orbit.StartDistance);

    /// <summary>Returns to what the player looked at before.</summary>
    public void LookBack()
    {
        if (earlierView is not { } before) return;

        MoveView(before.Point, before.Distance);
        View.IdealYaw = View.Yaw + Angles.Signed(before.Yaw - View.Yaw);
        View.IdealPitch = before.Pitch;
        earlierView = null;
    }

    /// <summary>Sets up a new copy for the player to place.</summary>
    /// <param name="then">Told whether the piece can be had.</param>
    public void AddNew(HouseModelBase model, Action<bool> then) => model.LoadTemplate(template =>
    {
        then(template != null);
        if (template == null || IsDestroyed || IsEditing || !TakesTaps) return;

        var place = new PiecePlace(NewPlace.Position, 1, 0);
        Select(Add(model, template, DecorateParentTrans, DecorateObjItem.Unplaced, place));
    });

    public override void Store(DecorateObjItem piece, Action<int?> then) => Home.RequestEditDecorateItem(piece, then);

    public override void PutAway(DecorateObjItem piece, Action<int?> then) =>
        Home.RequestDeleteDecorateItem(new(DeleteDecorateReq.One, piece.UUID, piece.Model.Id), then);

    protected override bool IsBlocked(DecorateObjItem piece) => piece.IsBlocked(BlockingTag);

    protected override void OnTapped(ColliderEvent tapped)
    {
        if (!panelsThatTakeTaps.Any(UIManager.Instance.IsOpenPanel)) Home.OnTapped(tapped);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        (areas, buildPlaces, petPlaces) =
            (Owner.GetAllBelow<AreaGround>(), Owner.GetAllBelow<BuildPlace>(), Owner.GetAllBelow<PetPlace>());
        foreach (var area in areas) area.Ground = Island.FindDeep($"Area{area.Number}")!;
        var box = BoxObj.GetOrAdd<ColliderEvent>();
        (box.EventEnum, box.EventParam) = (ColliderEventEnum.Box, 1);
    }

    protected override void OnStart() => middle = View.Target.OrNone()?.Position ?? default;

    /// <summary>The decorations of residents are those that the areas bring.</summary>
    private static bool HasNoDecorations(PetHomeConfigResData shown) =>
        Home.IsVisit && shown.decorateRes.decorateList.Count == 0 && shown.decorateRes.myDecorateList.TrueForAll(item => item.sum == 0);

    private void ShowSky(int id)
    {
        if (shownSky == id) return;

        shownSky = id;

        // The old light ends first, since its end brings back the usual one.
        foreach (var effect in EffectList.Children) effect.SetActive(false);
        EffectList.Children.ElementAtOrDefault(id - 1).OrNone()?.SetActive(true);
        foreach (var old in SkyPlace.Children.ToList()) old.Destroy();
        Home.GetSkyById(id)?.LoadTemplate().OrNone()?.Copy(SkyPlace);
    }

    private void LookAt(Vector3 point, float distance)
    {
        earlierView ??= (View.Target.OrNone()?.Position ?? middle, View.IdealDistance, View.IdealYaw, View.IdealPitch);
        MoveView(point, distance);
    }

    /// <summary>A later movement takes the place of one that still runs.</summary>
    private void MoveView(Vector3 point, float distance)
    {
        if (View.Target.OrNone() is not { } target) return;

        Animate.Kill(target);
        Animate.Position(target, point, ZoomSeconds).Ease(Ease.InOutSine);
        View.IdealDistance = distance;
    }

    private int StateOf(int area) => home?.unlockAreaList.Find(item => item.id == area)?.state ?? AreaPoint.Locked;

    private void ShowDecorations(DecorateRes decorations)
    {
        var names = decorations.decorateList.Select(point => point.uuid).ToHashSet();
        foreach (var gone in Pieces.Where(piece => !piece.IsUnplaced && !names.Contains(piece.UUID)).ToList()) Remove(gone.UUID);
        foreach (var point in decorations.decorateList)
        {
            var place = PiecePlace.Of(point.pointInfoList);
            if (FindPiece(point.uuid) is { } known) known.SetStoredPlace(place);
            else if (Home.GetDecorateBagDataById(point.id) is { } model)
                model.LoadTemplate(template => Put(model, template, point.uuid, place));
        }
    }

    private void Put(HouseModelBase model, SceneObject? template, string uuid, PiecePlace place)
    {
        if (template != null && !IsDestroyed) Add(model, template, DecorateParentTrans, uuid, place);
    }
}
