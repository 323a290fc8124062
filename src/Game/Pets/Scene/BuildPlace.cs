/*
 * Brings one build point in line with the home's record. PetHomeConfig calls Show for it; Put
 * swaps the model if the furniture id has changed, then the plot, the model's Flight and the flag
 * are set from the same arguments. The field shown keeps the id between calls, so repeating Show
 * with the same id leaves the model alone.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Pets;

/// <summary>A build point of the island with the furniture on it. The last point is that of what flies.</summary>
public sealed class BuildPlace : Component
{
    private const float AppearSeconds = 0.6f;
    private const float SmallScale = 0.3f;
    private const float HighFlag = 15;
    private const float LowFlag = 7;

    private SceneObject? model;
    /// <summary>
    /// With -1 for "nothing shown yet", even a first call with 0 gets past the check in Put.
    /// </summary>
    private int shown = -1;

    public int Number;
    public HomeFlag Flag = null!;

    /// <summary>Marks the point while nothing stands on it.</summary>
    public SceneObject Plot = null!;

    public Sprite EmptyFlag = null!;
    public Sprite UsedFlag = null!;

    private static PetHomeManager Home => PetHomeManager.Instance;

    private bool IsFlying => PetHomeManager.IsFlyingPoint(Number);

    /// <param name="furniture">0 for none.</param>
    /// <param name="isBuilding">The flag is shown, and what flies rests.</param>
    public void Show(int furniture, bool isOpen, bool isBuilding)
    {
        Put(furniture);
        Plot.SetActive(isOpen && furniture == 0 && !IsFlying);
        // Has to follow Put, so that a Flight added in this same call also learns whether to rest.
        model.OrNone()?.Get<Flight>()?.IsResting = isBuilding;
        Flag.Owner.LocalPosition = new Vector3(0, furniture > 0 || IsFlying ? HighFlag : LowFlag, 0);
        if (!isOpen || !isBuilding) Flag.Owner.SetActive(false);
        else Flag.Show(furniture > 0 ? UsedFlag : EmptyFlag, glows: furniture == 0 && IsWorthATap());
    }

    protected override void OnCreated() => Flag.SetTap(ColliderEventEnum.BuildFlag, Number);

    /// <summary>
    /// True for the flying point while it is new, or if a synthesized piece for this point is not
    /// in use.
    /// </summary>
    private bool IsWorthATap() => (IsFlying && BuildGuide.IsFlyingPointNew) || Home.GetFurnitureListByPointId(Number)
        .Exists(piece => piece is { FurnitureState: FurnitureState.Synthesized, IsInUse: false });

    private void Put(int furniture)
    {
        if (shown == furniture) return;

        var isFirst = shown < 0;
        shown = furniture;
        model.OrNone()?.Destroy();
        model = Home.GetFurnitureById(furniture)?.LoadTemplate().OrNone()?.Copy(Owner);
        if (model == null) return;

        if (IsFlying) model.Add<Flight>();
        // What stands there at the first call appears at once; a later change grows from 0.3 to
        // full size.
        if (isFirst) return;

        model.LocalScale = new Vector3(SmallScale);
        Animate.Scale(model, 1, AppearSeconds).Ease(Ease.OutBack);
    }
}
