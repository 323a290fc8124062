using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Home;

/// <summary>The entrance column of my world, a panel of its own behind that screen.</summary>
public sealed class FunctionEnterPanel : EntranceColumn
{
    private const float RowPitch = 114;
    private const int PhoneRows = 7;
    private const int TabletRows = 6;

    /// <summary>The height that the column may take.</summary>
    public UiRect Room = null!;
    public UiRect ActivitiesGiftBag = null!;
    public UiRect Content = null!;
    public SceneObject? m_saleGiftObj;

    /// <summary>Where the rewards of a sale gift fly to, in the world.</summary>
    public Vector3 GetSaleGiftPostion() => m_saleGiftObj == null ? Vector3.Zero : m_saleGiftObj.Position;

    protected override void OnStart()
    {
        base.OnStart();
        this.ListenToEvent(LocalMessageName.CC_View_MyWorld_OnRefreshGiftNodes, _ => ResetChildPostion());
    }

    // Only as high as its entrances, so that the mouse reaches the landmark below them.
    protected override void OnLateFrame()
    {
        var rows = U2Utils.CheckCurrDeviceIsPad() ? TabletRows : PhoneRows;
        var limit = Math.Min(Room.Height, rows * RowPitch);

        // When there are more, half of the last one shows that the column scrolls.
        var height = Content.Height <= limit ? Content.Height : (MathF.Round(limit / RowPitch) - 0.5f) * RowPitch;
        if (ActivitiesGiftBag.Height != height) ActivitiesGiftBag.Height = height;
    }
}
