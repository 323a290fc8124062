using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>One pet of one player. Other features give it by <see cref="Grant"/>.</summary>
internal sealed class Pet(Player player, Pet_Pet row)
{
    private string Mark => $"pet/{row.Id}";

    /// <summary>A receipt for its pack is as good as its pieces.</summary>
    public bool IsOwned => player.Marks.Made(Mark) is not null || IsBought;

    private bool IsBought => row.ProductEnumId > 0 && new Receipts(player).Of(row.ProductEnumId).Count > 0;

    public static Pet? Find(Player player, int id) =>
        player.Tables.Rows<Pet_Pet>().Find(row => row.Id == id && row.IsOpen == 1) is { } row ? new Pet(player, row) : null;

    /// <summary>The pet that stands beside a character of the player; 0 for none.</summary>
    public static int OfCharacter(Character character) =>
        character.IsOwned && Find(character.Player, character.Row.PetId) is { IsOwned: true } ? character.Row.PetId : 0;

    /// <summary>The pet that comes along when a character competes: its own, else the player's rarest; 0 for none.</summary>
    public static int Companion(Player player, int character)
    {
        var own = player.Tables.Rows<Charactors_Charactor>().Find(row => row.Id == character)?.PetId;
        return player.Tables.Rows<Pet_Pet>().Where(row => Find(player, row.Id) is { IsOwned: true })
            .OrderByDescending(row => row.Id == own).ThenByDescending(row => row.RarityLevel)
            .ThenByDescending(row => row.Id).FirstOrDefault()?.Id ?? 0;
    }

    public static List<PetUnlockData> RecordsOf(Player player) =>
        player.Tables.Rows<Pet_Pet>().ConvertAll(row => new Pet(player, row).Record());

    public void Grant() => player.Marks.Make(Mark);

    /// <summary>Spends the pieces; an owned pet costs nothing.</summary>
    public int Unlock()
    {
        if (IsOwned) return PetCode.Owned;
        if (!player.Goods.Spend(row.NormalUnlockType, row.NormalUnlockNeedCount)) return PetCode.TooFewPieces;

        Grant();
        return NetWorkErrorCode.OK;
    }

    public PetUnlockData Record() => new()
    {
        petId = row.Id,
        unlockState = IsOwned ? 1 : 0,
        pieceCount = player.Goods.Count(row.NormalUnlockType),
    };
}
