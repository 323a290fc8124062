/*
 * Plays a list of layers at a volume that brings a trial tone to the common loudness. The volume
 * is measured when Play first needs it, and kept from then on.
 */
using Brenvale.ContentBuilder.Sounds.Studio;

namespace Brenvale.ContentBuilder.Sounds.Instruments;

/// <summary>
/// Layers that sound together for every tone. All instruments are equally loud, so that a score's volumes can be compared.
/// </summary>
internal sealed class Instrument
{
    private const float CommonLoudness = -20;
    private const double Window = 0.2;
    private static readonly Tone Trial = new(440, 0.3, 0.7f, 1);
    private readonly IReadOnlyList<Layer> layers;
    private readonly Lazy<float> volume;

    public Instrument(IReadOnlyList<Layer> layers)
    {
        this.layers = layers;
        volume = new Lazy<float>(FindVolume);
    }

    public void Play(Tone tone, double time, Spot spot, MixBus desk) =>
        PlayLayers(tone, time, spot with { Volume = spot.Volume * volume.Value }, desk);

    /// <summary>
    /// Goes through PlayLayers, because Play would ask for the volume that is still being worked
    /// out. A trial that measures -26 gives 10^(6/20), so everything is played about twice as
    /// strong.
    /// </summary>
    private float FindVolume()
    {
        var desk = new MixBus(Window);
        PlayLayers(Trial, 0, new Spot(1, 0, 0), desk);
        return MathF.Pow(10, (CommonLoudness - new Loudness(desk.Near).Loudest(Window)) / 20);
    }

    private void PlayLayers(Tone tone, double time, Spot spot, MixBus desk)
    {
        foreach (var layer in layers) layer.Play(tone, time, spot, desk);
    }
}
