/*
 * Shows one reward with its picture, name and count, plays a sound and closes on OK; it only
 * displays what it is given and grants nothing.
 */
using System.Numerics;
using Brenvale.Engine;
using static Brenvale.Game.Store.OfferUi;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Tells of one received reward.</summary>
public sealed class RewardGoodsDialog : Component
{
    public Image Picture = null!;
    public Text IconDesTxt = null!;
    public Text Info = null!;

    /// <summary>
    /// The scale goes on the picture's owner and is set anew on each call.
    /// </summary>
    public void Init(Sprite? icon, string iconDes, int num, Vector3 iconScale)
    {
        (Picture.Sprite, Picture.Owner.LocalScale) = (icon, iconScale);
        (IconDesTxt.Text, Info.Text) = (Texts.Get(TextId.StoreRewardIs) + iconDes, Texts.Times(num));
        PlaySound("reward");
    }

    public void OnOkClick() => Panels.HideUI(GameState.RewardGoodsDialog);
}
