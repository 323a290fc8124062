/*
 * Generates a copying method for each type as IL and caches it as a delegate. Write goes through
 * the type's members in MemberTable and picks one of three forms: plain assignment, a call to
 * Copier.CopyValue, or a call to Copier.CopyBindings for signals. The generated method takes the
 * copier, the original and the copy as arguments 0, 1 and 2. Nested records come back here through
 * Copier.CopyRecord.
 */
using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;

namespace Brenvale.Engine;

/// <summary>
/// Copies the stored members of one type, by a method written for it on first use. Screens are copied from their templates at
/// every showing, and reading members one by one would cost a frame or two.
/// </summary>
internal static class CopyPlan
{
    private static readonly ConcurrentDictionary<Type, Action<Copier, object, object>> Known = new();
    private static readonly MethodInfo CopyValue = typeof(Copier).GetMethod(nameof(Copier.CopyValue))!;
    private static readonly MethodInfo CopyBindings = typeof(Copier).GetMethod(nameof(Copier.CopyBindings))!;

    /// <summary>
    /// The plan is chosen by the type of the original, and its casts fail unless the copy fits that
    /// type too.
    /// </summary>
    public static void Copy(Copier copier, object from, object to) => Known.GetOrAdd(from.GetType(), Write)(copier, from, to);

    /// <summary>Writes and compiles the methods for a type and the records in it. May be called from any thread.</summary>
    public static void Prepare(Type type)
    {
        // Also ends the recursion for records that contain themselves, since a type is in Known
        // before its members are visited.
        if (Known.ContainsKey(type)) return;
        // Compiles the method now, not at its first call.
        RuntimeHelpers.PrepareDelegate(Known.GetOrAdd(type, Write));
        foreach (var member in MemberTable.Of(type).Values)
        {
            var item = MemberWriter.ItemTypeOf(member.Type) ?? member.Type;
            if (Copier.IsRecord(item) && !item.IsAbstract) Prepare(item);
        }
    }

    private static Action<Copier, object, object> Write(Type type)
    {
        // Skipping visibility checks lets the method reach private members.
        var method = new DynamicMethod("Copy" + type.Name, null, [typeof(Copier), typeof(object), typeof(object)], type.Module,
            skipVisibility: true);
        var code = method.GetILGenerator();
        foreach (var member in MemberTable.Of(type).Values)
        {
            // Tested first, so that the copy keeps its own signal object and receives only the
            // bindings.
            if (typeof(SignalBase).IsAssignableFrom(member.Type)) WriteBindings(code, type, member);
            else if (Copier.IsPlain(member.Type)) WritePlain(code, type, member);
            else WriteCopied(code, type, member);
        }

        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Action<Copier, object, object>>();
    }

    // to.Member = from.Member
    private static void WritePlain(ILGenerator code, Type type, Member member)
    {
        // The target goes on the stack before the value, the order in which a store takes them.
        LoadItem(code, OpCodes.Ldarg_2, type);
        LoadMember(code, OpCodes.Ldarg_1, type, member);
        StoreMember(code, member);
    }

    // to.Member = (T)copier.CopyValue(from.Member)
    private static void WriteCopied(ILGenerator code, Type type, Member member)
    {
        LoadItem(code, OpCodes.Ldarg_2, type);
        code.Emit(OpCodes.Ldarg_0);
        LoadMember(code, OpCodes.Ldarg_1, type, member);
        // CopyValue takes and returns object, so a value type is boxed here and unboxed below; for
        // a reference type Unbox_Any is just a cast.
        if (member.Type.IsValueType) code.Emit(OpCodes.Box, member.Type);
        code.Emit(OpCodes.Call, CopyValue);
        code.Emit(OpCodes.Unbox_Any, member.Type);
        StoreMember(code, member);
    }

    // copier.CopyBindings(from.Member, to.Member)
    private static void WriteBindings(ILGenerator code, Type type, Member member)
    {
        code.Emit(OpCodes.Ldarg_0);
        LoadMember(code, OpCodes.Ldarg_1, type, member);
        LoadMember(code, OpCodes.Ldarg_2, type, member);
        code.Emit(OpCodes.Call, CopyBindings);
    }

    /// <summary>
    /// For a struct, Unbox yields the address inside the box, so stores change the boxed copy
    /// itself. Unbox_Any would put a separate value on the stack, and the changes would be lost.
    /// </summary>
    private static void LoadItem(ILGenerator code, OpCode argument, Type type)
    {
        code.Emit(argument);
        code.Emit(type.IsValueType ? OpCodes.Unbox : OpCodes.Castclass, type);
    }

    private static void LoadMember(ILGenerator code, OpCode argument, Type type, Member member)
    {
        LoadItem(code, argument, type);
        if (member.Info is FieldInfo field) code.Emit(OpCodes.Ldfld, field);
        else code.Emit(OpCodes.Call, ((PropertyInfo)member.Info).GetMethod!);
    }

    private static void StoreMember(ILGenerator code, Member member)
    {
        // A plain Call suits classes and struct addresses alike; a property needs a setter here,
        // as it needs a getter in LoadMember.
        if (member.Info is FieldInfo field) code.Emit(OpCodes.Stfld, field);
        else code.Emit(OpCodes.Call, ((PropertyInfo)member.Info).SetMethod!);
    }
}
