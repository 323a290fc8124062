namespace Brenvale.Engine;

/// <summary>Plays clips by the name of their state. Time runs on after a clip's end, and the state stays.</summary>
public sealed class Animator : Component
{
    private const float UnknownStateSeconds = 0.3f;
    private readonly List<AnimatorLayer> layers = [];

    /// <summary>The first one is entered when the object is activated.</summary>
    public List<AnimatorState> States { get; set; } = [];

    public float Speed { get; set; } = 1;

    /// <summary>Runs in real time, whatever the time scale.</summary>
    public bool IsUnscaled { get; set; }

    public AnimatorStateInfo Current => CurrentOf(0);

    public IEnumerable<AnimationClip> Clips => States.Select(state => state.Clip).Distinct();

    public AnimatorStateInfo CurrentOf(int layer) => layer < layers.Count ? layers[layer].Info : default;

    public bool HasState(string name) => States.Exists(state => state.Name == name);

    /// <summary>
    /// Plays a state from a part of its clip; the pose is there when this returns. A state that does not exist stands still
    /// for a moment and then reports its end, so that nobody waits for it in vain.
    /// </summary>
    public void Play(string name, float at = 0, int layer = -1)
    {
        var state = States.Find(state => state.Name == name && (layer < 0 || state.Layer == layer)) ?? AddStill(name, Math.Max(layer, 0));
        while (layers.Count <= state.Layer) layers.Add(new AnimatorLayer(this));
        layers[state.Layer].Enter(state, at);
    }

    protected internal override void OnEnabled()
    {
        App.Current.Get<AnimatorRunner>().Add(this);
        if (layers.Count == 0) EnterFirstStates();
    }

    protected internal override void OnDisabled()
    {
        // Switching the object off and on begins again; switching only the animator goes on where it stood.
        if (!Owner.IsActive) layers.Clear();
    }

    internal void Advance(float seconds)
    {
        for (var i = 0; i < layers.Count; i++) layers[i].Advance(seconds * Speed);
    }

    private void EnterFirstStates()
    {
        foreach (var first in States.GroupBy(state => state.Layer).Select(group => group.First()).ToArray())
            Play(first.Name, 0, first.Layer);
    }

    private AnimatorState AddStill(string name, int layer)
    {
        Log.Warning($"{Name} has no animation {name}.");
        var end = new ClipEvent { Text = name + "Finished" };
        var state = new AnimatorState
        {
            Name = name,
            Layer = layer,
            Clip = new AnimationClip { Name = name, Length = UnknownStateSeconds, Events = [end] }
        };
        States.Add(state);
        return state;
    }
}
