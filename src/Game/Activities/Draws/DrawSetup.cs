using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Draws;

/// <summary>The goods, messages, panels and analytics scenes in which one gacha differs from the others.</summary>
public sealed record DrawSetup
{
    public required GoodsType Ticket { get; init; }

    /// <summary>The text that names its tickets.</summary>
    public required int TicketName { get; init; }

    /// <summary>The values of <see cref="HunchItem.type"/> that stand for a level.</summary>
    public required IReadOnlyList<int> LevelTypes { get; init; }

    /// <summary>The codes by which the server says that it is over.</summary>
    public required IReadOnlyList<int> EndCodes { get; init; }

    /// <summary>Refusals of what the player has already got; they need no dialog.</summary>
    public IReadOnlyList<int> QuietCodes { get; init; } = [];

    public required int DrawMessage { get; init; }
    public required int DetailsMessage { get; init; }
    public required int ShopMessage { get; init; }
    public required int BuyMessage { get; init; }
    public required int BuyTicketMessage { get; init; }

    public required GameState SinglePanel { get; init; }
    public required GameState TenPanel { get; init; }
    public required GameState KitProgressPanel { get; init; }
    public required GameState CharacterProgressPanel { get; init; }

    /// <summary>The prizes of the last draw until the player has closed them.</summary>
    internal StoredText Unseen => new($"UnseenDraw_{DrawMessage}", KeyStore.Account);

    /// <summary>The scenery behind the progress of a kit or of its character.</summary>
    public Func<Kit, Sprite?>? BackdropOf { get; init; }

    /// <summary>Why coins were spent in its shop, for analytics; the next two alike.</summary>
    public int CoinsSpentScene { get; init; }

    public int CoinsGainedScene { get; init; }
    public int DiamondsSpentScene { get; init; }

    /// <summary>Why tips were gained in a draw, for analytics.</summary>
    public int TipsScene { get; init; }
}
