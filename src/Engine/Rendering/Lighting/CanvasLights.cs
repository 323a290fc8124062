namespace Brenvale.Engine;

/// <summary>
/// The light on models in canvases. It is that of a bright room with a lamp over the viewer's shoulder, whatever the hour in the
/// scene; a light that stands in a canvas takes its place for everything beside and below it.
/// </summary>
internal sealed class CanvasLights(Painter painter)
{
    private readonly Ambience room = new();
    private readonly LightRig studio = new();
    private readonly List<(SceneObject Place, LightRig Rig)> own = [];
    private int count;

    public void Begin(in CameraView view)
    {
        var seconds = App.Current.Clock.GameTime;
        studio.Begin(view, room, seconds);
        studio.AddStudio();
        count = 0;
        foreach (var light in painter.Lights)
        {
            if (light.Owner.Parent is { } place && ScenePainter.IsInCanvas(place)) RigAt(place, view, seconds).Add(light);
        }
    }

    public LightRig Find(SceneObject model)
    {
        for (var i = 0; i < count; i++)
        {
            if (model.IsBelow(own[i].Place)) return own[i].Rig;
        }

        return studio;
    }

    private LightRig RigAt(SceneObject place, in CameraView view, float seconds)
    {
        for (var i = 0; i < count; i++)
        {
            if (ReferenceEquals(own[i].Place, place)) return own[i].Rig;
        }

        var rig = count < own.Count ? own[count].Rig : new LightRig();
        rig.Begin(view, room, seconds);
        if (count < own.Count) own[count] = (place, rig);
        else own.Add((place, rig));
        count++;
        return rig;
    }
}
