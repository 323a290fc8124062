/*
 * Checks how settings, level tags, tag colours and rarity pictures are looked up, and what they
 * fall back on when data is missing or malformed. The tests write small tables into the asset
 * store with Put, or register a loader for sprites, before they ask the manager. Server settings
 * come in through OnReply, with SettingsReply turning JSON into the reply the manager expects.
 */
using Brenvale.Engine;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.ConfigTables;

/// <summary>Settings, level tags and rarity pictures as screens ask for them.</summary>
public sealed class TableLookupTests : IDisposable
{
    private readonly App app = new();

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData("255_128_0", "#FF8000FF")]
    [InlineData("12_x_300_7", "#0CFFFF07")]
    [InlineData("1_2_3_4_5", "#01020304")]
    [InlineData("", "#FFFFFFFF")]
    public void AColourTextFillsWhatItLacksWithFullParts(string text, string expected)
    {
        // The fields have to follow the column order of the table, as the file carries no names.
        // In "12_x_300_7" the x can't be read and becomes FF, 300 is capped to FF, and a fifth
        // part would be ignored.
        Put("LevelTag_Tags", new TableBytes().Int(1).Short(0).Int(3).Text("Food").Int(5154).Text(text).Text(""));
        Assert.Equal(expected, LevelTagManager.Instance.GetLevelTagBgColor(3).ToString());
        // A tag that isn't in the table is white as well.
        Assert.Equal(Color.White, LevelTagManager.Instance.GetLevelTagFontColor(99));
    }

    [Fact]
    public void TheTagsOfALevelComeFromItsRow()
    {
        var level = new TableBytes().Int(1).Short(0).Int((int)PuzzleName.Windmill).Text("").Int(1).Int(1).Int(1).Int(1).Int(1)
            .Int(0).Int(24)
            .Text("").Int(1).Text("").Int(0).Text("").Int(0).Text("3_5__x_7");
        Put("LevelConfig_Level", level);
        // The empty part and the x in "3_5__x_7" are skipped, and the order of the others is kept.
        Assert.Equal([3, 5, 7], LevelTagManager.Instance.GetLevelTagsByLevelId(PuzzleName.Windmill));
        Assert.Empty(LevelTagManager.Instance.GetLevelTagsByLevelId(PuzzleName.Christmas));
    }

    [Theory]
    [InlineData(null, 30, -1)]
    [InlineData("""{"code":0,"data":[{"id":16,"value":60},{"id":16,"value":90},{"id":14,"value":2}]}""", 60, 2)]
    [InlineData("""{"code":0,"data":[{"id":16,"value":-1}]}""", -1, -1)]
    [InlineData("""{"code":5,"data":[{"id":16,"value":60},{"id":14,"value":2}]}""", 30, -1)]
    public void TheServersSettingsComeBeforeTheTables(string? reply, int starTime, int towerEntries)
    {
        // The table gives 30 for key 16 and 7 for key 14. The tower entries still come out as -1
        // without a reply, so they are taken from the server alone.
        Put("CommonConfig_CommonConfig", new TableBytes().Int(2).Short(0).Int(16).Int(30).Short(0).Int(14).Int(7));
        var settings = CommonConfigManager.Instance;
        if (reply is not null) settings.OnReply(SettingsReply(reply));

        // Of two values for one key the first counts, 60 and not 90, and a -1 from the server
        // still beats the 30 of the table.
        Assert.Equal(starTime, settings.GetConfigValueByKey(16));
        Assert.Equal(towerEntries, settings.GetAttributeTowerDayFreeNum());
        Assert.Equal(-1, settings.GetIsShowExchangeCode());
    }

    [Fact]
    public void AFailedRequestLeavesTheSettings()
    {
        var settings = CommonConfigManager.Instance;
        settings.OnReply(SettingsReply("""{"code":0,"data":[{"id":17,"value":1}]}"""));
        // A reply that can't be read keeps the values of the reply before it.
        settings.OnReply(new() { Failure = NetFailure.Unreadable });
        Assert.Equal(1, settings.GetIsShowExchangeCode());
    }

    [Fact]
    public void ARefusalLeavesTheTablesAlone()
    {
        var settings = CommonConfigManager.Instance;
        settings.OnReply(SettingsReply("""{"code":0,"data":[{"id":17,"value":1}]}"""));
        // Unlike an unreadable reply, a refusal does away with the values that came earlier, so
        // the 1 must be gone.
        settings.OnReply(SettingsReply("""{"code":5,"data":[]}"""));
        Assert.NotEqual(1, settings.GetIsShowExchangeCode());
    }

    [Theory]
    [InlineData(RarityLevel.SR, "Icon_SR_CN.png", "sjsx_SR_CN.png")]
    [InlineData(RarityLevel.None, "_CN.png", "_CN.png")]
    public void ARarityHasItsPictures(RarityLevel rarity, string icon, string ofCharacter)
    {
        // The loader has to be registered before Init, which takes the sprites from it. Without a
        // rarity the name shrinks to "_CN.png" for both pictures.
        app.Get<AssetStore>().Register<Sprite>(new Sheet("Icon_R_CN.png", "Icon_SR_CN.png", "sjsx_SR_CN.png", "_CN.png"));
        RarityManager.Instance.Init();
        Assert.Equal(icon, RarityManager.Instance.GetKitRarityIconSpriteByRarityLevel(rarity)?.Name);
        Assert.Equal(ofCharacter, RarityManager.Instance.GetRoleRarityMidIconSprite(rarity)?.Name);
    }

    private static NetReply<List<CommonConfigItemData>> SettingsReply(string json)
    {
        var reply = Json.Read<MessageDataTemplate<List<CommonConfigItemData>>>(json);
        // The data is passed on even with a refusal, so the tests can show that the manager
        // ignores it.
        return new() { Data = reply.data, Failure = reply.code == 0 ? NetFailure.None : NetFailure.Refused };
    }

    private void Put(string table, TableBytes bytes) => app.Get<AssetStore>().Put("ExcelData/" + table, bytes.ToArray());

    private sealed class Sheet(params string[] names) : IAssetLoader
    {
        public object? Load(AssetStore store, string path) => null;

        public IEnumerable<object> LoadAll(AssetStore store, string path) =>
            path == "TextureUI/RarityIcon/RarityIcon" ? names.Select(name => new Sprite(new Texture(1, 1)) { Name = name }) : [];
    }
}
