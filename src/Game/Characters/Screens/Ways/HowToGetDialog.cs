using Brenvale.Engine;

namespace Brenvale.Game.Characters;

/// <summary>A dialog that names something the player lacks and lists the ways to it.</summary>
public abstract class HowToGetDialog : CharacterDialog
{
    public Image iconImage = null!;
    public Text goodsNameText = null!;
    public HowToGetList Ways = null!;
    public SceneObject NoOpenBtnObj = null!;

    protected static CharactorData? ShownCharacter => CharacterUi.RecordOf(CharactorShowManager.Instance.CurrentCharactor);

    protected void ShowWays(IEnumerable<CharactorWay> ways, CharactorData data, WayOrigin origin)
    {
        Ways.Show(ways.Where(way => CharacterWays.IsListed(way, data)), data, origin);
        NoOpenBtnObj.SetActive(Ways.IsEmpty);
    }
}
