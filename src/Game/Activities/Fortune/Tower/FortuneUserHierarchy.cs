namespace Brenvale.Game.Activities.Fortune;

/// <summary>The groups of players by what they have paid, as the server's plan for the fortune tower knows them.</summary>
public enum FortuneUserHierarchy
{
    None = 0,
    NewOrReturn = 1,
    Free = 2,
    Small = 3,
    Medium = 4,
    Large = 5,
}
