/*
 * Registers a plain C# object under a Java class name and reaches its members through JavaBridge
 * by text alone. The constructor puts one Phone into the App's bridge before a test runs, and
 * Found looks it up again on each use, so calls land in the same object whose Calls list the tests
 * read. The member names of Phone are part of the test data: renaming one breaks a lookup without
 * any compile error.
 */
namespace Brenvale.Engine.Tests.Services;

/// <summary>The game speaks to the kits of its platforms by the names of their classes and methods.</summary>
public sealed class JavaBridgeTests : IDisposable
{
    private readonly App app = new();
    private readonly Phone phone = new();

    public JavaBridgeTests() => app.Get<JavaBridge>().Register("os.Phone", phone);

    private JavaObject Found => app.Get<JavaBridge>().Find("os.Phone");

    public void Dispose() => app.Dispose();

    [Fact]
    public void AMethodIsFoundByItsNameAndTheNumberOfItsArguments()
    {
        Found.Call("call", "Ana");
        // Two arguments pick the second overload, and the long 3 has to be converted to its int
        // parameter.
        Found.Call("call", "Ana", 3L);
        // The brackets pass a list holding one null, and the interpolation in call turns that null
        // into "".
        Found.Call("call", [null]);
        Assert.Equal(["Ana", "Ana for 3", ""], phone.Calls);
        Assert.Equal((2, 2.5f, null), (Found.Call<long>("lines"), Found.Call<float>("charge"), Found.Call<string?>("owner")));
        // Here "calls" is the method. It returns the list as a plain object, which comes back
        // wrapped, so that the list's own getter can be called by name.
        Assert.Equal(phone.Calls.Count, Found.Call<JavaObject>("calls").Call<int>("get_Count"));
    }

    [Fact]
    public void AFieldHoldsAnObject()
    {
        Assert.Equal("Home", Found.Field("screen").StandIn);
        // Calls is a property, so Field has to find those too, and the case of the name separates
        // it from the method calls.
        Assert.Same(phone.Calls, Found.Field("Calls").StandIn);
        Assert.Contains("camera", Assert.Throws<JavaException>(() => Found.Field("camera")).Message);
    }

    [Fact]
    public void WhatIsMissingIsNamed()
    {
        Assert.Contains("os.Tablet", Assert.Throws<JavaException>(() => app.Get<JavaBridge>().Find("os.Tablet")).Message);
        Assert.Contains("sing with 0", Assert.Throws<JavaException>(() => Found.Call("sing")).Message);
        Assert.Equal((true, false), (app.Get<JavaBridge>().Has("os.Phone"), app.Get<JavaBridge>().Has("os.Tablet")));
    }

    private sealed class Phone
    {
        public readonly string screen = "Home";

        public List<string> Calls { get; } = [];

        public void call(string? name) => Calls.Add($"{name}");

        public void call(string name, int minutes) => Calls.Add($"{name} for {minutes}");

        public int lines() => 2;

        public double charge() => 2.5;

        public string? owner() => null;

        public object calls() => Calls;
    }
}
