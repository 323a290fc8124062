using Brenvale.Engine;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Puzzle;

/// <summary>Shows its object only in the automatic show, and only when its character is unlocked.</summary>
public sealed class HideOrShowCameraStateController : Component
{
    /// <summary>An object name such as "LILI_hat" names the character, too.</summary>
    public CharacterEnum CharacterId;

    /// <summary>The character that an object's name begins with; none for any other name.</summary>
    public static CharacterEnum CharacterOf(string name) =>
        name.Split('_') is [var first, _] && Enum.IsDefined(typeof(CharacterEnum), first) ? Enum.Parse<CharacterEnum>(first) : default;

    protected override void OnCreated()
    {
        if (CharacterOf(Name) is var character and not default(CharacterEnum)) CharacterId = character;
        this.Listen(PuzzleManager.Instance.KitStateChanged, Refresh);
    }

    protected override void OnStart() => Refresh(PuzzleManager.Instance.CameraControl.OrNone()?.ModelState ?? FinishPanelModelState.None);

    private void Refresh(FinishPanelModelState state)
    {
        var (characters, id) = (CharacterDataManager.Instance, (int)CharacterId);
        var mayShow = characters.GetCharacterDataById(id) is null || characters.CharacterIsUnlocked(id);
        Owner.SetActive(mayShow && state == FinishPanelModelState.AutoShow);
    }
}
