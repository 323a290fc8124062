using System.Text;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Framework;

public sealed class UtilsTests : IDisposable
{
    private readonly App app = new();

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData("Ｈａｌｌｏ！　ａ", "Hallo! a")]
    [InlineData("塔 ～", "塔 ~")]
    public void WideLettersBecomeNarrow(string wide, string expected) => Assert.Equal(expected, U2Utils.ToDBC(wide));

    [Theory]
    [InlineData("Ana🦊", true)]
    [InlineData("✂a", true)]
    [InlineData("a\uE000b", true)]
    [InlineData("安娜 é", false)]
    public void NamesKeepLettersOnly(string name, bool hasOthers) => Assert.Equal(hasOthers, U2Utils.IsFilterEmoji(name));

    [Theory]
    [InlineData("US$1,234.50", 1234.5f)]
    [InlineData("￥6.00 (6,00)", 6)]
    [InlineData("free", 0)]
    [InlineData(",.", 0)]
    public void APriceIsTheFirstNumberOfItsText(string text, float expected) => Assert.Equal(expected, U2Utils.GetPriceFilterStr(text));

    [Fact]
    public void MapsInSavesAreReadBackInBothForms()
    {
        const string saved = "3_x_y,7_z_w";
        Assert.Equal(saved, U2Utils.DicToString(new Dictionary<int, string> { [3] = "x_y", [7] = "z_w" }));
        Assert.Equal(saved, U2Utils.DicToString(U2Utils.StringToDic(saved + ",8_q,")));
        Assert.Equal("3_x,7_z", U2Utils.DicToString(U2Utils.StringToDictWithStr("3_x_y,7_z,8")));
        Assert.Empty(U2Utils.StringToDic(""));
        Assert.Throws<FormatException>(() => U2Utils.StringToDic("a_b_c"));
    }

    [Fact]
    public void DigestsAndIdsHaveTheFormThatServersExpect()
    {
        Assert.Equal("900150983CD24FB0D6963F7D28E17F72", U2Utils.EncryptMd5("abc", Encoding.UTF8));
        Assert.Equal("900150983cd24fb0d6963f7d28e17f72", U2Utils.EncryptMd5("abc", Encoding.UTF8, false));
        Assert.Matches("^[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}$", U2Utils.GetGuid());
    }

    [Fact]
    public void LotteryNumbersStayWithinTheirRange()
    {
        var drawn = Enumerable.Range(0, 2000).Select(_ => U2Utils.GetLotteryNum()).ToHashSet();
        Assert.Equal([5, 6, 7, 8, 9, 10], drawn.Order());
    }
}
