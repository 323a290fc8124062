using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>One thing that pieces are traded for, and what it takes.</summary>
public sealed class TurnTablePieceInfoItem : Component
{
    public RewardPicture Picture = null!;
    public Text Title = null!;
    public Text Steps = null!;

    public void Show(TurnTableExchange exchange)
    {
        Picture.Show(exchange);
        Title.Text = exchange.Name;
        string[] steps =
        [
            Texts.Get(TextId.WheelNeedsForm, exchange.FormName), Texts.Get(TextId.WheelNeedsPieces, exchange.NeededPieces, exchange.Name),
            Texts.Get(TextId.WheelUnlocks, exchange.Name),
        ];
        Steps.Text = string.Join('\n', steps.Index().Select(step => $"{step.Index + 1}. {step.Item}"));
    }
}
