using Brenvale.Engine;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>Sells something a few times a day, at a price that it names first.</summary>
public abstract class DailySalePanel : Component
{
    public Text QuestionText = null!;
    public Text LeftText = null!;
    public Text PriceText = null!;
    public SceneObject Choice = null!;
    public SceneObject OkBtn = null!;

    /// <summary>The state that the panel is opened as.</summary>
    protected abstract GameState State { get; }

    /// <summary>How many are sold in a day.</summary>
    protected abstract int Most { get; }

    /// <summary>How many are left today.</summary>
    protected abstract int Left { get; }

    protected abstract int Price { get; }

    protected abstract string Question { get; }

    protected override void OnStart()
    {
        var isSold = Left > 0;
        QuestionText.Text = isSold ? Question : Texts.Get(TextId.TicketsSoldOut);
        LeftText.Text = Texts.Get(TextId.PlaysLeftToday, Left, Most);
        LeftText.Owner.SetActive(isSold);
        PriceText.Text = Texts.Number(Price);
        Choice.SetActive(isSold);
        OkBtn.SetActive(!isSold);
    }

    protected abstract void OnClickBuyKey();

    protected void Close() => UIManager.Instance.HideOwn(State, this);
}
