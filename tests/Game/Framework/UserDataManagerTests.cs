/*
 * Checks how UserDataManager writes values as text, reads them back and divides them between the
 * device, the loaded cloud save and the accounts. Push is replaced by a recorder, so what would go
 * to the cloud lands in the pushed list, while the Settings of the App show what the device holds.
 * Load puts the manager into the state after a cloud save has arrived; until then values are
 * written and read on the device alone.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Framework;

public sealed class UserDataManagerTests : IDisposable
{
    private readonly App app = new();
    private readonly UserDataManager data = UserDataManager.Instance;
    private readonly List<string> pushed = [];

    public UserDataManagerTests() => data.Push = (key, value) => pushed.Add($"{key}={value}");

    public void Dispose() => app.Dispose();

    [Fact]
    public void ValuesHaveOneTextInEverySave()
    {
        data.SetInt("int", -7);
        data.SetLong("long", 5_000_000_000);
        data.SetFloat("float", 1234.5f);
        data.SetBoolean("bool", true);
        data.SetEnum("enum", PuzzleName.Windmill);
        // The half second is lost, because the text ends at whole seconds.
        data.SetDataTime("date", new DateTime(2024, 12, 31, 23, 59, 59, 500));
        data.SetVector("vector", new Vector4(0, -0.5f, 1, 2));
        data.SetString("none", null);

        // These are the exact texts stored on the device. Saves depend on them: enums by name,
        // numbers with a point as decimal sign, null as an empty text.
        Assert.Equal(
            ["-7", "5000000000", "1234.5", "True", "Windmill", "2024,12,31,23,59,59", "0,-0.5,1,2", ""],
            new[] { "int", "long", "float", "bool", "enum", "date", "vector",
                "none" }.Select(key => app.Get<Settings>().GetText(key, "?")));
        Assert.Equal(-7, data.GetInt("int"));
        Assert.Equal(5_000_000_000, data.GetLong("long"));
        Assert.Equal(1234.5f, data.GetFloat("float"));
        Assert.True(data.GetBoolean("bool"));
        Assert.Equal(PuzzleName.Windmill, data.GetEnum("enum", PuzzleName.None));
        data.SetEnum("mode", PlayMode.PlayMode_Ad);
        Assert.Equal(PlayMode.PlayMode_Ad, data.GetEnum("mode", PlayMode.None));
        Assert.Equal(new DateTime(2024, 12, 31, 23, 59, 59), data.GetDataTime("date", null));
        Assert.Equal(new Vector4(0, -0.5f, 1, 2), data.GetVector("vector", default));
    }

    /// <summary>
    /// The columns are int, long, float, bool, enum, year of the date and X of the vector. An empty
    /// text gives the default everywhere, but an unreadable one gives 0 for int and long.
    /// 99999999999 is too large for an int and reads as 0, yet fits a long. 30 February is no date,
    /// but its six numbers still serve as a vector, while the two in "3,4" do not.
    /// </summary>
    [Theory]
    [InlineData("", "9 9 9 True Japan 2020 9")]
    [InlineData("abc", "0 0 9 True Japan 2020 9")]
    [InlineData(" 12 ", "12 12 12 True Japan 2020 9")]
    [InlineData("3,4", "0 0 9 True Japan 2020 9")]
    [InlineData("7", "7 7 7 True Japan 2020 9")]
    [InlineData("Windmill", "0 0 9 True Windmill 2020 9")]
    [InlineData(" FALSE ", "0 0 9 False Japan 2020 9")]
    [InlineData("2024,2,30,0,0,0", "0 0 9 True Japan 2020 2024")]
    [InlineData("2024,2,29,0,0,0", "0 0 9 True Japan 2024 2024")]
    [InlineData("99999999999", "0 99999999999 1E+11 True Japan 2020 9")]
    public void TextOfAnotherKindReadsAsZeroForWholeNumbersAndAsTheDefaultForAllElse(string text, string expected)
    {
        data.SetString("key", text);
        var read = FormattableString.Invariant(
            $"{data.GetInt("key", 9)} {data.GetLong("key", 9)} {data.GetFloat("key", 9)} {data.GetBoolean("key", true)} ")
            + $"{data.GetEnum("key", PuzzleName.Japan)} {data.GetDataTime("key", new DateTime(2020, 1, 1))!.Value.Year} "
            + $"{data.GetVector("key", new Vector4(9)).X}";
        Assert.Equal(expected, read);
    }

    [Fact]
    public void OnceTheCloudSaveIsLoadedItIsReadAndFollowsEveryChange()
    {
        data.SetInt("old", 5);
        Assert.Equal(5, data.GetInt("old"));
        Assert.Empty(pushed);

        // Once the save is loaded, reads that name no store no longer see "old"; the device still
        // has it when asked for by name.
        Load("""{ "name": "Ana", "coins": 7, "steps": [1, 2, 3], "empty": [], "on": true }""");
        Assert.Equal(0, data.GetInt("old"));
        Assert.Equal(5, data.GetInt("old", 0, KeyStore.Device));
        // The array of three reads as 3 and the empty one as 0, not as the default 4. A number in
        // the save can also be read as text.
        Assert.Equal((7, "7", 3, 0), (data.GetInt("coins"), data.GetString("coins"), data.GetInt("steps"), data.GetInt("empty", 4)));
        Assert.True(data.GetBoolean("on"));
        Assert.False(data.HasKey("old"));
        Assert.True(data.HasKeyFromLocation("old"));

        // Writing the value already there pushes nothing, a change of case does, and a write to
        // the device alone does not. Even so "here" can be read without naming a store, unlike
        // "old", which was written before the load.
        data.SetString("name", "Ana");
        data.SetString("name", "ana");
        data.SetInt("here", 1, KeyStore.Device);
        Assert.Equal(["name=ana"], pushed);
        Assert.Equal(1, data.GetInt("here"));

        // The result is false since the loaded save had no such key, but the copy on the device is
        // removed all the same.
        Assert.False(data.RemoveKey("old"));
        Assert.False(data.HasKeyFromLocation("old"));

        // With FirstUpdate off, changes are no longer pushed, so the list keeps its single entry.
        data.FirstUpdate = false;
        data.SetInt("coins", 8);
        Assert.Single(pushed);
    }

    [Theory]
    [InlineData("[1]")]
    [InlineData("<html>")]
    [InlineData(null)]
    public void WithoutAReadableCloudSaveWritesStillReachTheDeviceAndTheCloud(string? save)
    {
        // After a failed load the device value is still not used for plain reads, which give the
        // default 9. Writes reach both places, and the failure is logged once as an error.
        Load(save);
        data.SetInt("coins", 3);
        Assert.Equal(9, data.GetInt("coins", 9));
        Assert.Equal(3, data.GetInt("coins", 9, KeyStore.Device));
        Assert.Equal(["coins=3"], pushed);
        Assert.False(data.HasKey("coins"));
        Assert.Single(app.Log.Lines, line => line.Level == LogLevel.Error);
    }

    [Fact]
    public void TheUserIdOfTheLastLoginServesUntilTheNext()
    {
        data.SetString("Quenmoor_UserId", "12", KeyStore.Device);
        Assert.Equal("12", data.GetUserId());
        // An id in UserInfoData comes before the one on the device and may be a number. It does
        // not overwrite the stored one, so "12" is back after the null.
        data.UserInfoData = new() { ["userId"] = 34L };
        Assert.Equal("34", data.GetUserId());
        data.UserInfoData = null;
        Assert.Equal("12", data.GetUserId());
    }

    [Fact]
    public void WhatBelongsToAnAccountReturnsWithIt()
    {
        var replies = new AccountLocal<List<string>>(() => []);
        SignIn("Ana");
        replies.Value.Add("of Ana");
        // Each store gets one value under its own name, which lets OnDevice show them in the order
        // of the enum.
        foreach (var store in Enum.GetValues<KeyStore>()) data.SetString($"{store}", "Ana", store);
        // Signing in again with the same id must clear nothing.
        SignIn("Ana");
        Assert.Equal(("of Ana", "Ana Ana Ana"), (Assert.Single(replies.Value), OnDevice()));

        SignIn("Ben");
        Assert.Empty(replies.Value);
        // For a new account the first two values are gone, while the third stays for whoever signs
        // in.
        Assert.Equal("- - Ana", OnDevice());
        data.SetString("Account", "Ben", KeyStore.Account);

        // Ana's values were put aside and not deleted; Ben's own value must likewise survive her
        // visit.
        SignIn("Ana");
        Assert.Equal("Ana Ana Ana", OnDevice());
        SignIn("Ben");
        Assert.Equal("- Ben Ana", OnDevice());

        string OnDevice() => string.Join(' ', Enum.GetNames<KeyStore>().Select(key => app.Get<Settings>().GetText(key, "-")));

        void SignIn(string id)
        {
            // The id has to be set first, as SwitchAccount takes no argument.
            data.UserInfoData = new() { ["userId"] = id };
            data.SwitchAccount();
        }
    }

    private void Load(string? save)
    {
        // FirstUpdate is set because changes are pushed only while it is on.
        data.InitedSuccess = true;
        data.JsonConvertToDictionary(save);
        data.FirstUpdate = true;
    }
}
