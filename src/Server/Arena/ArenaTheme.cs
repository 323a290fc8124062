namespace Brenvale.Server;

/// <summary>The tags that score more in a battle: the property of the week and two others.</summary>
internal readonly record struct ArenaTheme(int Main, int Second = 0, int Third = 0)
{
    public static ArenaTheme Of(ArenaWeek week) => new(1 + week.Number % Character.Properties);

    /// <summary>The week's property with two others for one match.</summary>
    public ArenaTheme Draw(Random random)
    {
        var main = Main;
        var others = Enumerable.Range(1, Character.Properties).Where(tag => tag != main).ToArray();
        random.Shuffle(others);
        return new(main, others[0], others[1]);
    }
}
