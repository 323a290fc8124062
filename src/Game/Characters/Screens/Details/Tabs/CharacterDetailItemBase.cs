using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Characters;

/// <summary>One upgrade tab of the detail screen.</summary>
public abstract class CharacterDetailItemBase : Component
{
    /// <summary>The slots for the next step's cost.</summary>
    public SceneObject ItemObjs = null!;

    public abstract CharacterDetailsUpEnum Kind { get; }

    protected CharacterData Data { get; private set; } = null!;

    /// <summary>Runs for every character that is shown, and again when its record has arrived.</summary>
    public virtual void Init(CharacterData data) => Data = data;

    /// <summary>Redraws the tab. Runs only while it is shown.</summary>
    public abstract void RefreshCharacterInfo();

    /// <summary>Only the material has a list of sources.</summary>
    protected void ShowCosts(List<CBagItem> costs, GoodsType material) => CostSlot.Fill(
        ItemObjs, costs, Data, goods => CharacterUi.Open(GameState.CharacterHowToGetNeedGoodsDialog, goods), material);

    /// <summary>
    /// A button looks switched off while a material or the character's level is missing, not while only coins are, which a tap then offers.
    /// </summary>
    /// <param name="neededLevel">0 for a step that asks for none.</param>
    protected void ShowReadiness(Control button, List<CBagItem> costs, int neededLevel = 0) =>
        button.IsFaded = Data.CurrentLevel < neededLevel || costs.Exists(IsMissing);

    private static bool IsMissing(CBagItem cost) =>
        cost.itemId is not ((int)GoodsType.Coin or CharacterStarLevelManager.SpecialFlag)
        && CharacterUi.CountOf((GoodsType)cost.itemId) < cost.itemNum;
}
