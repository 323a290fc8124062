/*
 * Fills a panel for one tower floor and passes the chosen props on to the level. Init keeps the
 * floor and builds an item for each offered prop; each item tracks its own count and choice.
 * Continuing collects the chosen props, closes the panel and opens the choice of characters with
 * the same floor.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.SecondWorld;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>Lets the player take props along to a floor of an attribute tower. Its data is the floor.</summary>
public sealed class TowerPropsChoicePanel : DataPanelBase
{
    private TowerLevelconfig? floor;

    public Text TitleText = null!;
    public RewardPicture PuzzleImage = null!;
    public Text PuzzleNameText = null!;
    public Text RewardNumText = null!;
    public TowerPropsItem TowerPropsItem = null!;

    private List<TowerPropsItem> Items { get; set; } = [];

    public override void Init(object? data)
    {
        // Data of another type leaves the panel as it was, with the floor possibly still null.
        if (data is not TowerLevelconfig shown) return;

        floor = shown;
        var level = (PuzzleName)floor.levelId;
        TitleText.Text = Texts.Get(TextId.TowerFloor, floor.towerId);
        PuzzleImage.ShowLevel(level);
        PuzzleNameText.Text = PlayerDataManager.Instance.GetLevelDataById(level) is { } known
            ? LanguageManager.Instance.GetInfoByLevelNameID(known.NameID)
            : "";
        RewardNumText.Text = Texts.Times(floor.integralReward);
        // Without loaded towers the list is empty, so the floor can still be continued, just
        // without props.
        Items = TowerPropsItem.ShowCopies(TowerDataManager.Instance.Towers?.buyGoodPriceList ?? [], (item, offer) => item.Show(offer));
    }

    public override void Reset()
    {
    }

    /// <summary>Where a bought prop is counted.</summary>
    internal Vector3? PlaceOf(int prop) => Items.Find(item => item.Prop == (GoodsType)prop).OrNone()?.Owner.Position;

    private void OnContinueChallengeBtnClick()
    {
        // The items hold the choice in their own images, so it is read before the panel is hidden.
        SecondWorldPuzzleManager.Instance.Buffs.Take(Items.Where(item => item.IsChosen).Select(item => item.Prop));
        OnCloseBtnClick();
        UIManager.Instance.ShowUIWithInputData(GameState.TowerCharacterChoicePanel, UIGroup.SECOND, floor);
    }

    private void OnCloseBtnClick() => UIManager.Instance.HideUI(GameState.TowerPropsChoicePanel);
}
