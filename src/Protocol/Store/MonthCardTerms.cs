namespace Brenvale.Protocol;

/// <summary>How long a month card runs, and what it gives every day.</summary>
public static class MonthCardTerms
{
    public const int Days = 30;
    public const int DailyDiamonds = 8;
    public const int DailyTips = 2;

    /// <summary>In all its days.</summary>
    public const int AllDiamonds = DailyDiamonds * Days;
}
