using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Pets;

/// <summary>A place of the island where a pet lives: it walks about, and stands still while the player seats pets.</summary>
public sealed class PetPlace : Component
{
    private const float TapHeight = 10;
    private const float TapWidth = 7;
    private const float MarkerDistance = 0.6f;
    private const float MarkerScale = 2.4f;
    private const float NearMarkerScale = 1.1f;

    private static readonly Vector3 towardsViewer = new(0, 180, 0);

    private PetEnum pet = PetEnum.None;
    private SceneObject? model;
    private PetInteractiveFlag? marker;
    private bool isMet;
    private bool isWaiting;

    /// <summary>From 1, as in the messages.</summary>
    public int Number;

    /// <summary>What walks; the pet's model stands below it.</summary>
    public SceneObject Walker = null!;
    public HomeFlag Flag = null!;

    /// <summary>Lies on the ground while the player seats pets; the chosen place has the second one.</summary>
    public SceneObject Mark = null!;
    public SceneObject ChosenMark = null!;

    /// <summary>Its children are the way points.</summary>
    public SceneObject Ways = null!;
    public Sprite FreeFlag = null!;

    /// <summary>The heart over the pet, if there is a pet.</summary>
    [ReturnsLive]
    public PetInteractiveFlag? Marker => marker.OrNone();

    private PetAIController Behaviour => Walker.GetOrAdd<PetAIController>();

    private PetData? Data => PetDataManager.Instance.GetPetDataByPetId(pet);

    public void Show(PetEnum newPet, bool isSeating, bool showsMarker)
    {
        Put(newPet);
        SetWaiting(isSeating || isMet);
        if (isSeating) GoHome();
        Mark.SetActive(isSeating);
        if (!isSeating) Choose(false);
        if (isSeating) Flag.Show(Data?.LoadPetHeadIconImage() ?? FreeFlag, glows: Data is null);
        else Flag.Owner.SetActive(false);
        Marker?.Owner.SetActive(showsMarker && !isSeating && Data is { IsCanTriggerPop: true });
    }

    public void Choose(bool isChosen)
    {
        ChosenMark.SetActive(isChosen);
        Flag.Choose(isChosen);
    }

    /// <summary>The pet answers a touch, and then goes on.</summary>
    public void PlayWithPet() => Behaviour.ChangeAiState(PetAiState.Interactive);

    /// <summary>The pet stands and looks at the player.</summary>
    public void Meet(Vector3 viewer, bool isNear)
    {
        isMet = isNear;
        SetWaiting(isNear);
        if (isNear) Walker.Rotation = Angles.Looking((viewer - Walker.Position) with { Y = 0 }, Vector3.UnitY);
        Marker?.Owner.SetActive(Data is { IsCanTriggerPop: true });
        Marker?.Owner.Parent!.LocalScale = new Vector3(isNear ? NearMarkerScale : MarkerScale);
    }

    protected override void OnCreated()
    {
        Flag.SetTap(ColliderEventEnum.PetFlag, Number);
        var tap = Walker.GetOrAdd<ColliderEvent>();
        (tap.EventEnum, tap.EventParam) = (ColliderEventEnum.Pet, Number);
        var box = Walker.GetOrAdd<BoxCollider>();
        (box.Centre, box.Size, box.IsTrigger) = (new(0, TapHeight / 2, 0), new(TapWidth, TapHeight, TapWidth), true);
    }

    /// <summary>What the pet does goes on while nothing changes.</summary>
    private void SetWaiting(bool waits)
    {
        if (isWaiting == waits) return;

        isWaiting = waits;
        Behaviour.SetWaiting(waits);
    }

    private void GoHome() => (Walker.LocalPosition, Walker.LocalAngles) = (Vector3.Zero, towardsViewer);

    private void Put(PetEnum newPet)
    {
        if (pet == newPet) return;

        pet = newPet;
        model.OrNone()?.Destroy();
        Marker?.Owner.Parent!.Destroy();
        (model, marker) = (null, null);
        GoHome();
        if (Data is not null) PetLoadManager.Instance.LoadPetAndInstanceForShow(newPet, Take);
    }

    /// <summary>The place may be empty or another pet's by the time the model arrives.</summary>
    private void Take(PetEnum loaded, SceneObject? template)
    {
        if (IsDestroyed || template == null || loaded != pet || model != null || Data is not { } data) return;

        model = template.Copy(Walker);
        model.LocalScale = new Vector3(data.PrefabSize);
        AddMarker(data.Height * data.PrefabSize + MarkerDistance);
        Behaviour.SetPetEnumData(pet, Number, [.. Ways.Children.Select(way => way.Position)]);
        Behaviour.SetWaiting(isWaiting);
        PetHomeManager.Instance.ShowHome();
    }

    /// <summary>The marker pulses by itself, so that its size belongs to an object around it.</summary>
    private void AddMarker(float height)
    {
        var stand = new SceneObject("Marker", Walker) { LocalPosition = new Vector3(0, height, 0), LocalScale = new Vector3(MarkerScale) };
        stand.Add<Billboard>();
        marker = Resources.Load<SceneObject>("prefab/UI/PetHome/Pet/PetInteractiveFlag")!.Copy(stand).Get<PetInteractiveFlag>();
        Marker?.Owner.LocalAngles = towardsViewer;
        Marker?.ResetShowTex();
    }
}
