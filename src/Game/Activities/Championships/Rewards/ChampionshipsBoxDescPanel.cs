/*
 * Sets the piece icon of the box description to the pieces of the championships' character, once
 * at the start.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Championships;

/// <summary>Tells what can be in a championship box.</summary>
public sealed class ChampionshipsBoxDescPanel : Component
{
    public RewardPicture RolePieceIcon = null!;

    protected override void OnStart()
    {
        // Without data for that character the icon keeps its picture.
        if (CharacterDataManager.Instance.GetCharacterDataById(ChampionshipsManager.Instance.GetCharacterId) is { } character)
            RolePieceIcon.ShowGoods(character.GetPieceGoodsType(CharacterForm.None));
    }

    private void OnCloseClick() => HomeUi.Close(GameState.ChampionshipsBoxDescPanel);
}
