using Brenvale.Engine;
using static Brenvale.Game.Store.OfferUi;

namespace Brenvale.Game.Store;

/// <summary>Reveals a level that the player has won, to accept it or play it at once.</summary>
public abstract class LevelRewardPanel : DataPanelBase
{
    public ModelPicture LevelRewardIcon = null!;
    public Text LevelNameTxt = null!;

    public override void Reset()
    {
    }

    public abstract void OnClickGetRewardBtn();

    public abstract void OnClickInLevelBtn();

    protected void ShowLevel(PuzzleName level)
    {
        LevelNameTxt.Text = LevelName(level);
        if (level != PuzzleName.None) LevelRewardIcon.Show(level, isGray: true);
    }

    protected override void OnEnabled() => PlaySound("reward");
}
