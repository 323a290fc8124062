using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>
/// Hands over what pieces were traded for, also when it is closed in another way. Its data is a <see cref="TurnTableExchangeType"/>.
/// </summary>
public sealed class TurnTableUnlockRewardPanel : DataPanelBase
{
    // Heads are small pictures, which would look coarse in the size of a form.
    private const float HeadSize = 270;

    public RewardPicture HeadImage = null!;
    public Text NameText = null!;

    private TurnTableExchange? exchange;

    public override void Init(object? data)
    {
        if (data is TurnTableExchangeType type) exchange = TurnTableExchange.Of(type);
    }

    public override void Reset()
    {
    }

    protected override void OnStart()
    {
        if (exchange is null) return;

        HeadImage.Show(exchange);
        if (exchange.Head is not null) HeadImage.Owner.Rect!.Size = new Vector2(HeadSize);
        NameText.Text = exchange.Name;
        HomeUi.PlaySound("cheer");
    }

    private static void Close() => HomeUi.Close(GameState.TurnTableUnlockRewardPanel);

    private void OnGetRewardBtnClick() => exchange?.Trade(Close);

    /// <summary>Doesn't wait for the server, which may be out of reach.</summary>
    private void OnCloseBtnClick()
    {
        exchange?.Trade();
        Close();
    }
}
