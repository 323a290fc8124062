/*
 * Reads one row of the level table into a LevelData, combining it with the stored unlock and
 * finish flags. Read fills the record first, then lets Price settle play mode and price together,
 * and last adds the camera values. Whether ads exist, which level is the tie-in and which offer
 * runs are looked up once per instance, so a rebuild needs a new instance to notice a change.
 */
using System.Globalization;
using System.Numerics;
using Brenvale.Game.Activities.TieIns;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Player;

/// <summary>Turns rows of the level table into records, with the prices of this release channel.</summary>
internal sealed class LevelRows
{
    private const int CoinsPerPiece = 200;
    private const int CoinsPerPieceWithoutKit = 100;
    private const int CoinsPerPieceInsteadOfAd = 50;

    private readonly bool hasAds = CNChannelTools.Instance.IsAdAvaiable();
    private readonly PuzzleName tieIn = EntityModelManager.Instance.GetEntityModelPuzzleName();
    private readonly ILimitedPurchase? offer = KitActivities.LimitedPurchase;

    public LevelData Read(LevelConfig_Level row)
    {
        // The type decides what the City column means: a city for default levels, a kit for small
        // and big kit levels, and neither for the rest.
        var (name, type) = ((PuzzleName)row.Id, (LevelType)row.Type);
        var level = new LevelData
        {
            PuzzleEnumName = name,
            NameID = row.Name,
            CityIndex = type == LevelType.Default ? (City)row.City : City.None,
            KitIndex = type is LevelType.SmallKit or LevelType.BigKit ? (Kit)row.City : Kit.None,
            TextureNum = row.TextureNum,
            PlayMode = name == tieIn || name == PuzzleName.Tamberlo ? PlayMode.PlayMode_Diamond : (PlayMode)row.PlayMode,
            IsUnlocked = PlayerKeys.LevelUnlocked(name).OnDevice == 1,
            IsFinish = PlayerKeys.LevelFinished(name).OnDevice == 1,
            PackageInfo = row.PackageInfo,
            DescribeId = row.Describe,
            Type = row.Type,
            PhotoViewport = row.PhotoViewport,
            PieceNum = row.PieceNum,
            RarityLevel = (RarityLevel)row.RarityLevel,
        };
        (level.PlayMode, level.PayNum) = Price(level);
        ReadCamera(row, ref level);
        return level;
    }

    /// <summary>
    /// The order of the ad cases matters. With ads the price is 1; without them a level of the
    /// second world becomes free, and any other is sold for coins: 100 pieces cost 5000.
    /// </summary>
    private (PlayMode Mode, int Price) Price(in LevelData level) => level.PlayMode switch
    {
        PlayMode.PlayMode_Diamond => (level.PlayMode, DiamondPrice(level.PieceNum, level.RarityLevel)),
        PlayMode.PlayMode_Pay => (level.PlayMode, level.PieceNum * CoinRate(level.KitIndex)),
        PlayMode.PlayMode_Ad when hasAds => (level.PlayMode, 1),
        PlayMode.PlayMode_Ad when SecondWorldManager.Instance.IsSecondWorldCity((int)level.CityIndex) => (PlayMode.PlayMode_Free, 0),
        PlayMode.PlayMode_Ad => (PlayMode.PlayMode_Pay, level.PieceNum * CoinsPerPieceInsteadOfAd),
        _ => (level.PlayMode, 0),
    };

    /// <summary>
    /// Multiplies before the whole-number division so that less is lost: 35 pieces cost 26 as SR,
    /// 52 as SSR, 70 as SP and 17 otherwise.
    /// </summary>
    private static int DiamondPrice(int pieces, RarityLevel rarity) => rarity switch
    {
        RarityLevel.SR => pieces * 3 / 4,
        RarityLevel.SSR => pieces * 3 / 2,
        RarityLevel.SP => pieces * 2,
        _ => pieces / 2,
    };

    /// <summary>
    /// Coins per piece. Without an offer object the rate, and so the price, is 0.
    /// </summary>
    private int CoinRate(Kit kit)
    {
        if (offer is null) return 0;
        // Comes before the offer check, so a level without a kit gets this rate when there are no
        // ads, whatever the offer says.
        if (!hasAds && kit == Kit.None) return CoinsPerPieceWithoutKit;
        return offer.IsLimitedPurchaseKit(kit) ? offer.GetLimitedPurchaseKitPriceRate(kit) : CoinsPerPiece;
    }

    private static void ReadCamera(LevelConfig_Level row, ref LevelData level)
    {
        // Needs at least four numbers and uses the first four; otherwise HaveLevelLimitPos stays
        // false.
        if (Numbers(row.CameraMovePosBorder) is { Length: >= 4 } border)
            (level.HaveLevelLimitPos, level.LevelLimitPos) = (true, new Vector4(border));

        // The cell holds "x,y,z;x,y,z,w": position, then rotation. Each half is judged alone, so a
        // cell with just a position keeps it and gets NotSet in all parts of the rotation.
        var photo = row.PhotoCameraPostion.Split(';');
        level.PhotoCameraPosition = Numbers(photo[0]) is { Length: >= 3 } position ? new Vector3(position) : new Vector3(LevelData.NotSet);
        level.PhotoQuaternion = Numbers(photo.ElementAtOrDefault(1)) is [var x, var y, var z, var w]
            ? new Quaternion(x, y, z, w)
            : new Quaternion(new Vector3(LevelData.NotSet), LevelData.NotSet);
    }

    /// <summary>Empty when any part is no number.</summary>
    private static float[] Numbers(string? text)
    {
        // Also catches the null that ReadCamera passes when a cell has no second half.
        if (string.IsNullOrEmpty(text)) return [];

        var parts = U2Utils.ToDBC(text).Split(',');
        var numbers = new float[parts.Length];
        for (var i = 0; i < parts.Length; i++)
        {
            // One bad part discards the whole text: "1,2,x" gives an empty array, not two numbers.
            // The invariant culture keeps "1.5" readable under any device language.
            if (!float.TryParse(parts[i], NumberStyles.Float, CultureInfo.InvariantCulture, out numbers[i])) return [];
        }

        return numbers;
    }
}
