/*
 * Works out by reflection which callbacks a component type overrides and what part it plays in a
 * canvas, as flags joined into one value. Component.Create asks Of for them and keeps the result
 * in Traits. Each type's answer is cached, so later components of that type cost only a lookup.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Brenvale.Engine;

/// <summary>Which callbacks a component type overrides, so that empty ones are skipped.</summary>
[Flags]
internal enum ComponentTraits
{
    None = 0,
    Start = 1,
    Frame = 2,
    LateFrame = 4,
    Pause = 8,
    Focus = 16,
    Quit = 32,

    /// <summary>Is seen in a canvas.</summary>
    Seen = 64,

    /// <summary>Changes how everything below it is seen in a canvas.</summary>
    Frames = 128,
    BeforeDrawn = 256,
}

/// <summary>Reads and remembers <see cref="ComponentTraits"/>.</summary>
internal static class ComponentTraitsReader
{
    private static readonly ConcurrentDictionary<Type, ComponentTraits> Known = new();

    public static ComponentTraits Of(Type type) => Known.GetOrAdd(type, Read);

    private static ComponentTraits Read(Type type)
    {
        var traits = ComponentTraits.None;
        if (Overrides(type, nameof(Component.OnStart))) traits |= ComponentTraits.Start;
        if (Overrides(type, nameof(Component.OnFrame))) traits |= ComponentTraits.Frame;
        if (Overrides(type, nameof(Component.OnLateFrame))) traits |= ComponentTraits.LateFrame;
        if (Overrides(type, nameof(Component.OnPause))) traits |= ComponentTraits.Pause;
        if (Overrides(type, nameof(Component.OnFocus))) traits |= ComponentTraits.Focus;
        if (Overrides(type, nameof(Component.OnQuit))) traits |= ComponentTraits.Quit;
        if (Overrides(type, nameof(Component.OnBeforeDrawn))) traits |= ComponentTraits.BeforeDrawn;
        if (typeof(Graphic).IsAssignableFrom(type) || typeof(ICanvasDrawable).IsAssignableFrom(type)) traits |= ComponentTraits.Seen;
        // Compares exact types, unlike the line above: a class derived from one of these would not
        // get the flag.
        if (type == typeof(Canvas) || type == typeof(PanelGroup) || type == typeof(RectMask)) traits |= ComponentTraits.Frames;
        return traits;
    }

    /// <summary>
    /// GetMethod finds the most derived version, so the declaring type is Component only if no
    /// class in between overrides it. An overload of a callback's name with other parameters would
    /// make GetMethod throw for ambiguity.
    /// </summary>
    private static bool Overrides(Type type, string callback)
    {
        var method = type.GetMethod(callback, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);
        return method?.DeclaringType != typeof(Component);
    }
}
