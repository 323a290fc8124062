using System.Text.RegularExpressions;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Ui;

/// <summary>
/// Shows rules one below the other. The number of a line such as "1. Place all pieces." stands on a badge; lines before the first
/// number, such as dates, take the whole width.
/// </summary>
public sealed partial class RuleList : Component
{
    private const float Spacing = 12;
    private const float LeastHeight = 38;

    /// <summary>The hidden line that is copied.</summary>
    public RuleLine Line = null!;

    private string rules = "";
    private bool isStarted;

    public string Rules
    {
        get => rules;
        set
        {
            rules = value;
            if (isStarted) Refresh();
        }
    }

    /// <summary>Known at once, before the lines have found their places.</summary>
    public float PreferredHeight { get; private set; }

    /// <summary>For texts that only the code knows.</summary>
    public void Show(string text)
    {
        isStarted = true;
        Rules = text;
    }

    protected override void OnStart()
    {
        isStarted = true;
        Refresh();
    }

    [GeneratedRegex(@"^(\d+)[.．、]\s*")]
    private static partial Regex Number();

    private void Refresh()
    {
        var lines = rules.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        var hasNumbers = false;
        var rows = Line.ShowCopies(lines, (row, line) =>
        {
            var number = Number().Match(line);
            hasNumbers |= number.Success;
            row.Show(number.Groups[1].Value, line[number.Length..], isIndented: hasNumbers);
        });
        PreferredHeight = rows.Sum(row => MathF.Max(row.Body.PreferredHeight, LeastHeight)) + Spacing * Math.Max(rows.Count - 1, 0);
    }
}
