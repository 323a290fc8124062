/*
 * Offers the faces of a dice and hands the chosen number to Data.OnChosen. Each face reports a tap
 * to Choose, which stores the number and marks that face alone; the confirm button then closes the
 * panel and passes the number on.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.AdventureBoard;

/// <summary>Lets the player choose the number of a red dice.</summary>
internal sealed class AdventureUseRedDicePanel : DrawPanel<RedDiceChoice>
{
    public RedDiceSelectItem Face = null!;
    public List<Sprite> Faces = [];
    public Button ConfirmBtn = null!;

    private List<RedDiceSelectItem> shown = [];
    /// <summary>
    /// 0 means that no face is chosen yet, which works because the faces count from 1.
    /// </summary>
    private int chosen;

    protected override void OnStart()
    {
        ConfirmBtn.IsFaded = true;
        // The position in Faces gives the number: the first picture stands for 1, the third for 3.
        shown = Face.ShowCopies(
            Faces.Select((picture, i) => (Picture: picture, Number: i + 1)), (face, side) => face.Init(side.Number, side.Picture, Choose));
    }

    private void Choose(int number)
    {
        (chosen, ConfirmBtn.IsFaded) = (number, false);
        foreach (var face in shown) face.Mark(face.Number == number);
    }

    private void OnConfirmBtnClick()
    {
        if (chosen == 0)
        {
            HomeUi.Toast(TextId.ChooseNumber);
            return;
        }

        Close();
        Data.OnChosen(chosen);
    }
}
