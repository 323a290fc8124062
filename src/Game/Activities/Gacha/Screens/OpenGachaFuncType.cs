namespace Brenvale.Game.Activities.Gacha;

/// <summary>A side screen that the gacha opens once it has its state.</summary>
public enum OpenGachaFuncType
{
    None = 0,
    Gift = 1,
    Store = 2,
    Details = 3,
}
