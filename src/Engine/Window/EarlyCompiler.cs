/*
 * Has the runtime compile the methods of a fixed list of types on a background thread, so that
 * their first calls need not wait for it. Nothing waits for the thread, and it does not keep the
 * process alive.
 */
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Brenvale.Engine;

/// <summary>Compiles the code of the first screen on a spare core, while the start is still busy with other things.</summary>
internal static class EarlyCompiler
{
    private const int FewestCores = 4;

    /// <summary>
    /// Inherited methods are left out, and GetMethods gives no constructors.
    /// </summary>
    private const BindingFlags Own =
        BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    public static void Start()
    {
        if (Environment.ProcessorCount < FewestCores) return;
        new Thread(CompileAll) { IsBackground = true, Name = "early compiler" }.Start();
    }

    // In the order in which the start needs them.
    private static Type[] Types() =>
    [
        typeof(Theme), typeof(MarkupReader), typeof(ValueReader), typeof(PartAssembler), typeof(PartScope), typeof(MarkupLayers),
        typeof(TemplateBuilder), typeof(ComponentTypes), typeof(MemberWriter), typeof(MemberTable), typeof(ObjectPlacer),
        typeof(FieldBinder), typeof(Copier), typeof(CopyPlan), typeof(SceneObject), typeof(UiRect), typeof(SheetIndex), typeof(EventBinder),
        typeof(AnimatedValue), typeof(Motion), typeof(LayoutQueue), typeof(LineLayout), typeof(TextGraphic), typeof(TextShaper),
        typeof(TextLayout), typeof(ScreenOrder), typeof(Painter), typeof(CanvasPainter), typeof(FlatPainter), typeof(FlatStream),
        typeof(UiMesh), typeof(ImagePieces), typeof(ShaderSource), typeof(TextPainter), typeof(GlyphPlacer), typeof(GlyphAtlas),
        typeof(GpuStore), typeof(GpuProgram), typeof(RaylibDevice),
    ];

    private static void CompileAll()
    {
        // The query is lazy, so the methods of the first types are compiled before the later types
        // are even looked at, which keeps the list's order.
        foreach (var method in Types().SelectMany(type => type.GetMethods(Own)))
        {
            // An abstract method has no body, and an open generic one can't be prepared without
            // its type arguments; an exception here would go unhandled and end the process.
            if (method is { IsAbstract: false, ContainsGenericParameters: false }) RuntimeHelpers.PrepareMethod(method.MethodHandle);
        }
    }
}
