using Brenvale.Engine;

namespace Brenvale.Game.Activities.ComboChallenge;

/// <summary>The runs that the present model takes: a lamp is lit for each one that has been reached.</summary>
public sealed class ComboCheckpoints : Component
{
    private const float WaySeconds = 0.5f;

    public Image Fill = null!;
    public SceneObject Crown = null!;
    public Sprite? Lit;
    public Sprite? Unlit;

    private Image[] lamps = [];

    /// <summary>The runs that a model takes.</summary>
    public int Runs => lamps.Length;

    /// <param name="reached">The present run, from 1.</param>
    public void Show(int reached)
    {
        Light(reached - 1);
        Fill.FillAmount = PartOf(reached - 1);
        Animate.Float(this, () => Fill.FillAmount, part => Fill.FillAmount = part, PartOf(reached), WaySeconds);
        CancelCalls();
        CallLater(() => Light(reached), WaySeconds);
    }

    protected override void OnCreated() => lamps = [.. Owner.GetAllBelow<Image>(true).Where(image => image.Owner.Name == "Lamp")];

    private float PartOf(int reached) => Math.Clamp((reached - 1f) / Math.Max(lamps.Length - 1, 1), 0, 1);

    private void Light(int reached)
    {
        for (var i = 0; i < lamps.Length; i++) lamps[i].Sprite = i < reached ? Lit : Unlit;

        Crown.SetActive(reached > 0);
        if (reached > 0 && reached <= lamps.Length) Crown.Position = lamps[reached - 1].Owner.Position;
    }
}
