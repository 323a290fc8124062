using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Activities.TravelDiary;

namespace Brenvale.Game.Pets;

/// <summary>Whether a pet's pieces can be won or bought now.</summary>
public static class PetWays
{
    extension(PetData pet)
    {
        /// <summary>A pet of the home's season can only be won in it, whatever ways follow.</summary>
        public bool IsWayOpen()
        {
            foreach (var way in pet.GetMannerPieceList)
            {
                if (way == PetGetManner.PetHomeBattle) return PetHomeBattleManager.Instance.GetPetId() == pet.PetId;
                if (pet.IsOpenNow(way)) return true;
            }

            return false;
        }

        private bool IsOpenNow(PetGetManner way) => way switch
        {
            PetGetManner.Direct_Purchase => true,
            PetGetManner.TravelDiary => TravelDiaryManager.Instance.IsActivated(),
            PetGetManner.GaCha =>
                GachaManager.Instance.IsActivated() && GachaManager.Instance.IsCharacterActivated(pet.GetMannerCharacterId),
            _ => false,
        };
    }
}
