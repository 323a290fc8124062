/*
 * Shows one face and passes its number to the callback from Init when tapped. It does not mark
 * itself: the owner calls Mark on its faces, so that a new choice clears the old one.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Activities.AdventureBoard;

/// <summary>One face of a red dice that can be chosen.</summary>
public sealed class RedDiceSelectItem : Component
{
    /// <summary>
    /// Until Init sets the callback, a tap does nothing.
    /// </summary>
    private Action<int> choose = _ => { };

    public Image RedDiceImage = null!;
    public SceneObject SelectImage = null!;

    public int Number { get; private set; }

    public void Init(int number, Sprite picture, Action<int> onChosen)
    {
        (Number, choose, RedDiceImage.Sprite) = (number, onChosen, picture);
        Mark(false);
    }

    public void Mark(bool isChosen) => SelectImage.SetActive(isChosen);

    private void OnSelectBtnClick() => choose(Number);
}
