using Brenvale.Engine;

namespace Brenvale.Game.Characters;

/// <summary>A dialog that names something the player lacks and lists the ways to it.</summary>
public abstract class HowToGetDialog : CharacterDialog
{
    public Image IconImage = null!;
    public Text GoodsNameText = null!;
    public HowToGetList Ways = null!;
    public SceneObject NoOpenBtnObj = null!;

    protected static CharacterData? ShownCharacter => CharacterUi.RecordOf(CharacterShowManager.Instance.CurrentCharacter);

    protected void ShowWays(IEnumerable<CharacterWay> ways, CharacterData data, WayOrigin origin)
    {
        Ways.Show(ways.Where(way => CharacterWays.IsListed(way, data)), data, origin);
        NoOpenBtnObj.SetActive(Ways.IsEmpty);
    }
}
