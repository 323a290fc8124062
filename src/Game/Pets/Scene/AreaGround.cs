using System.Numerics;
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>One area of the island. While it is closed it is pale, shows its decorations, and nothing can stand on it.</summary>
public sealed class AreaGround : Component
{
    private const float ReliefSeconds = 0.8f;
    private const float ConfettiScale = 14;
    private const float ConfettiSeconds = 4;

    private static readonly Color closedColor = new(0.95f, 1.02f, 1.75f);

    private readonly List<SceneObject> decorations = [];
    private int state = -1;

    public int Number;

    /// <summary>Lies over the area while it is closed, and keeps pieces and taps away.</summary>
    public SceneObject Cover = null!;
    public HomeFlag Flag = null!;

    /// <summary>Its part of the island's model.</summary>
    [NotStored]
    public SceneObject Ground { get; set; } = null!;

    /// <param name="newState">One of the states of <see cref="AreaPoint"/>.</param>
    /// <param name="showsOwn">Also an open area shows its own decorations: nobody has placed anything on this island.</param>
    public void Show(int newState, bool showsFlag, bool showsOwn)
    {
        var isOpen = newState == AreaPoint.Open;
        if (isOpen && state is AreaPoint.CanOpen) Celebrate();
        state = newState;
        Cover.SetActive(!isOpen);
        Tint(Ground, isOpen);
        ShowDecorations(!isOpen || showsOwn, isOpen);
        if (isOpen || !showsFlag) Flag.Owner.SetActive(false);
        else Flag.Show(null, $"{LevelOf(Number)}", glows: newState == AreaPoint.CanOpen);
    }

    protected override void OnCreated()
    {
        Flag.SetTap(ColliderEventEnum.AreanFlag, Number);
        var cover = Cover.GetOrAdd<ColliderEvent>();
        (cover.EventEnum, cover.EventParam) = (ColliderEventEnum.AreanFlag, Number);
    }

    private static int LevelOf(int area) => PetHomeManager.Instance.GetHomeAreaById(area)?.HomeLv ?? 0;

    private static void Tint(SceneObject target, bool isOpen)
    {
        foreach (var part in target.GetAllBelow<MeshRenderer>())
        {
            part.Values = isOpen ? null : new ShaderValues { Color = closedColor };
        }
    }

    private void Celebrate()
    {
        var size = Ground.LocalScale;
        Ground.LocalScale = size with { Y = 0.01f };
        Animate.Scale(Ground, size, ReliefSeconds).Ease(Ease.OutBack);
        var confetti = Resources.Load<SceneObject>("prefab/effects/confetti")!.Copy(Flag.Owner.Position, Quaternion.Identity);
        confetti.LocalScale = new Vector3(ConfettiScale);
        confetti.Destroy(ConfettiSeconds);
    }

    private void ShowDecorations(bool isShown, bool isOpen)
    {
        if (isShown && decorations.Count == 0) LoadDecorations();
        foreach (var decoration in decorations)
        {
            decoration.SetActive(isShown);
            Tint(decoration, isOpen);
        }
    }

    private void LoadDecorations()
    {
        foreach (var (id, place) in PetHomeManager.DecorationsOf(Number))
        {
            PetHomeManager.Instance.GetDecorateBagDataById(id)?.LoadTemplate(template =>
            {
                if (template == null) return;

                var copy = template.Copy(Owner);
                (copy.Position, copy.LocalAngles) = (place.Position, new Vector3(0, place.Angle, 0));
                decorations.Add(copy);
            });
        }
    }
}
