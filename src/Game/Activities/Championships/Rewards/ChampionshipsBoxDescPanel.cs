using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Championships;

/// <summary>Tells what can be in a championship box.</summary>
public sealed class ChampionshipsBoxDescPanel : Component
{
    public RewardPicture rolePieceIcon = null!;

    protected override void OnStart()
    {
        if (CharactorDataManager.Instance.GetCharactorDataById(ChampionshipsManager.Instance.GetCharacterId) is { } character)
            rolePieceIcon.ShowGoods(character.GetPieceGoodsType(CharactorLevel.None));
    }

    private void OnCloseClick() => HomeUi.Close(GameState.ChampionshipsBoxDescPanel);
}
