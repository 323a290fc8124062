using System.Reflection;
using System.Reflection.Emit;
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Benchmarks.Frames;

/// <summary>
/// Writes the file that names generic methods to the precompiler, which finds only those that the game's own code calls directly. Such a
/// file is a library whose only methods list others.
/// </summary>
internal static class PrecompilerProfile
{
    private const string Name = "Profile";
    private const MethodAttributes Global = MethodAttributes.Public | MethodAttributes.Static;

    /// <summary>Opens all panels, and lists what the runtime compiles meanwhile.</summary>
    public static void Record(string file)
    {
        using var compiled = new CompiledMethods();
        var folder = Directory.CreateTempSubdirectory("brenvale-profile-").FullName;
        PreparedPlayers.Create(PlayerStage.Rich, new AppOptions { ContentFolder = TableStart.Content, DataFolder = folder });
        OpeningRun.Run(folder, 0, []);
        Directory.Delete(folder, recursive: true);
        Write(compiled.ToList(), file);
    }

    private static void Write(List<MethodBase> methods, string file)
    {
        var library = new PersistedAssemblyBuilder(new AssemblyName(Name), typeof(object).Assembly);
        var module = library.DefineDynamicModule(Name);
        var list = module.DefineGlobalMethod("Methods", Global, typeof(void), []);
        var code = list.GetILGenerator();
        foreach (var method in methods.OrderBy(method => $"{method.DeclaringType} {method}", StringComparer.Ordinal))
        {
            code.Emit(OpCodes.Ldtoken, module.GetMethodMetadataToken(method));
            code.Emit(OpCodes.Pop);
        }

        code.Emit(OpCodes.Ret);
        AddIndex(module, list);
        module.CreateGlobalFunctions();
        library.Save(file);
    }

    /// <summary>The precompiler looks here for the lists, each with the name of the library that it is for.</summary>
    private static void AddIndex(ModuleBuilder module, MethodInfo list)
    {
        var code = module.DefineGlobalMethod("AssemblyDictionary", Global, typeof(void), []).GetILGenerator();
        code.Emit(OpCodes.Ldstr, "Brenvale.Game");
        code.Emit(OpCodes.Ldtoken, list);
        code.Emit(OpCodes.Pop);
        code.Emit(OpCodes.Ret);
    }

    private static int GetMethodMetadataToken(this ModuleBuilder module, MethodBase method) => method is ConstructorInfo constructor
        ? module.GetMethodMetadataToken(constructor)
        : module.GetMethodMetadataToken((MethodInfo)method);
}
