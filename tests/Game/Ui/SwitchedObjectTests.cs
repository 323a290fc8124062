/*
 * Reads the game's sources with Roslyn and reports each object that an if switches on while
 * nothing in the same file could switch it off. IsSwitch collects a file's SetActive calls,
 * IsOnCondition picks those to be checked, and TargetOf gives the text by which calls are matched.
 * The comparison is by text and within one file, so an object that is hidden under another name or
 * in another file is reported.
 */
using Brenvale.Game.Tests.Framework;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Brenvale.Game.Tests.Ui;

/// <summary>Rows and pages are filled again and again. A sign that shows on a condition must go when that no longer holds.</summary>
public sealed class SwitchedObjectTests
{
    private const string Switch = ".SetActive(";

    /// <summary>
    /// An entry has to equal the result of TargetOf exactly, not just be a part of it.
    /// </summary>
    private static readonly string[] exceptions =
    [
        "QuitGuide", // A touch hides it.
        "Models.CurrentGameObject", // The button hides everything below it.
    ];

    [Fact]
    public void WhatIsShownOnAConditionIsHiddenSomewhere()
    {
        var faults =
            from file in Directory.EnumerateFiles(LayerTests.GameFolder(), "*.cs", SearchOption.AllDirectories)
            let root = CSharpSyntaxTree.ParseText(File.ReadAllText(file)).GetRoot()
            let switches = root.DescendantNodes().OfType<InvocationExpressionSyntax>().Where(IsSwitch).ToList()
            from shown in switches.Where(IsOnCondition)
            where !exceptions.Contains(TargetOf(shown))
            where switches.TrueForAll(other => TargetOf(other) != TargetOf(shown) || IsShowing(other))
            select $"{Path.GetFileName(file)}: {shown}";
        // Comparing with an empty text makes a failure print all the faults at once.
        Assert.Equal("", string.Join('\n', faults));
    }

    private static bool IsSwitch(InvocationExpressionSyntax call) => call.ToString().Contains(Switch, StringComparison.Ordinal);

    /// <summary>
    /// Anything but a literal true counts as a way to hide, so SetActive(false) and SetActive(count
    /// &gt; 0) both satisfy the check.
    /// </summary>
    private static bool IsShowing(InvocationExpressionSyntax call) => call.ToString().EndsWith("(true)", StringComparison.Ordinal);

    private static string TargetOf(InvocationExpressionSyntax call) =>
        call.ToString().Split(Switch)[0].Replace(".OrNone()?", "", StringComparison.Ordinal);

    private static bool IsOnCondition(InvocationExpressionSyntax call)
    {
        if (!IsShowing(call)) return false;
        var statement = call.FirstAncestorOrSelf<StatementSyntax>();
        // An if may hold the call in braces or directly, so a block is stepped over. Only the
        // nearest statement counts: a call in an else or in a loop inside the if is not checked.
        var around = statement?.Parent is BlockSyntax block ? block.Parent : statement?.Parent;
        return around is IfStatementSyntax;
    }
}
