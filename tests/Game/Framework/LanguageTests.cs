/*
 * Checks the texts the player reads: which language LanguageManager picks, how it finds texts by
 * id, and how Texts fits numbers, dates, plurals and names into them. The language comes from a
 * stored choice, or else from the device's language and KitSettings.Channel. Tests of Texts call
 * GameStart.Open first and set a language after it where they need one. Some tests write into a
 * table row through LocalModelManager and read it back through LanguageManager, which sees the
 * changed row.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Brenvale.Engine;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Tests.Framework;

public sealed class LanguageTests : IDisposable
{
    private readonly App app = new(new AppOptions { ContentFolder = TestContent.Folder });

    public void Dispose() => app.Dispose();

    /// <summary>
    /// On hwglobal the system's language decides, with English for "it" and for a "zh" that names
    /// neither region nor script. On cnArm the result is Simplified Chinese although the system
    /// says Italian.
    /// </summary>
    [Theory]
    [InlineData("de-AT", "hwglobal", LanguageType.German)]
    [InlineData("it", "hwglobal", LanguageType.English)]
    [InlineData("zh-TW", "hwglobal", LanguageType.ChineseTraditional)]
    [InlineData("zh-CN", "hwglobal", LanguageType.ChineseSimplified)]
    [InlineData("zh", "hwglobal", LanguageType.English)]
    [InlineData("it", "cnArm", LanguageType.ChineseSimplified)]
    public void TheOverseasEditionSpeaksTheSystemsLanguage(string system, string channel, LanguageType expected)
    {
        app.Get<Device>().Language = CultureInfo.GetCultureInfo(system);
        KitSettings.Channel = channel;
        LanguageManager.Instance.InitLanguage();
        Assert.Equal(expected, LanguageManager.Instance.GetCurrentLanguage());

        // A chosen language outranks the system's and outlives the next InitLanguage.
        LanguageManager.Instance.ChooseLanguage(LanguageType.French);
        LanguageManager.Instance.InitLanguage();
        Assert.Equal(LanguageType.French, LanguageManager.Instance.GetCurrentLanguage());

        // A later edition of the game can have stored a language that this one lacks.
        app.Get<Settings>().Set("ChosenLanguage", 99);
        LanguageManager.Instance.InitLanguage();
        Assert.Equal(expected, LanguageManager.Instance.GetCurrentLanguage());
    }

    [Theory]
    [InlineData("en-US", "Leave the game?", "Windmill", "Four sails")]
    [InlineData("zh-CN", "要退出游戏吗？", "风车", "四片风帆")]
    [InlineData("zh-TW", "要退出遊戲嗎？", "風車", "四片風帆")]
    [InlineData("ja-JP", "ゲームを終えますか？", "風車", "麦畑の上で")]
    [InlineData("ko-KR", "게임을 끝낼까요?", "풍차", "밀밭 위로")]
    [InlineData("es-MX", "¿Salir del juego?", "Molino de viento", "Cuatro aspas")]
    [InlineData("pt-BR", "Sair do jogo?", "Moinho de vento", "Quatro pás")]
    [InlineData("fr-FR", "Quitter le jeu ?", "Moulin à vent", "Quatre ailes")]
    [InlineData("de-DE", "Das Spiel verlassen?", "Windmühle", "Vier Flügel")]
    [InlineData("ru-RU", "Выйти из игры?", "Ветряная мельница", "Четыре крыла")]
    [InlineData("ar-EG", "مغادرة اللعبة؟", "طاحونة الهواء", "أربعة أشرعة")]
    [InlineData("id-ID", "Keluar dari permainan?", "Kincir angin", "Empat bilah")]
    public void EveryPlayerReadsTextsAndLevelsInTheirComputersLanguage(string system, string text, string name, string description)
    {
        app.Get<Device>().Language = CultureInfo.GetCultureInfo(system);
        KitSettings.Channel = "hwglobal";
        GameStart.Open(app);
        var languages = LanguageManager.Instance;
        languages.InitLanguage();
        // A text may hold a no-break space, as French does before a question mark, while the
        // expected value is typed with a plain one.
        Assert.Equal((text, name), (Texts.Get(TextId.QuitQuestion).Replace('\u00A0', ' '), languages.GetInfoByLevelNameID(1)));
        Assert.StartsWith(description, languages.GetInfoByLevelDesID(1), StringComparison.Ordinal);
        // The culture's code, such as "de", must begin both the system's tag "de-DE" and the font
        // book's language, so that fonts and texts agree.
        Assert.StartsWith(languages.Culture.TwoLetterISOLanguageName, system, StringComparison.Ordinal);
        Assert.StartsWith(languages.Culture.TwoLetterISOLanguageName, app.Get<FontBook>().Language, StringComparison.Ordinal);
    }

    /// <summary>
    /// A doubled backslash is one character in the text, so the table holds escapes still to be
    /// read. The third case has both kinds: its u3000 is read and its \n stays a backslash and an
    /// n. The last case shows that u3000 is read without a backslash too.
    /// </summary>
    [Theory]
    [InlineData("one\\ntwo", "one\ntwo")]
    [InlineData("d\\u0020", "d ")]
    [InlineData("a\\u3000b\\nc", "a\u3000b\\nc")]
    [InlineData("au3000b", "a\u3000b")]
    public void OnlyTheFirstKindOfEscapeIsRead(string written, string shown)
    {
        English.GetBeanById(7)!.English = written;
        Assert.Equal(shown, LanguageManager.Instance.GetInfoByID(7));
        // The overload that names the language gives the text as it stands in the table, escapes
        // included.
        Assert.Equal(written, LanguageManager.Instance.GetInfoByID((int)LanguageType.English, 7));
    }

    [Fact]
    public void AnIdWithoutATextIsEmptyAndOneBeyondTheTableIsReported()
    {
        var last = LanguageManager.Instance.LanguageItemCount;
        Assert.True(last >= 4442);
        Assert.NotEqual("", LanguageManager.Instance.GetInfoByID(last));
        Assert.DoesNotContain(app.Log.Lines, line => line.Text.Contains("多语言id"));
        // The count is also the last valid id. The id after it and 0 each give an empty text and
        // one log line, which makes the 2 below.
        Assert.Equal("", LanguageManager.Instance.GetInfoByID(last + 1) + LanguageManager.Instance.GetInfoByID(0));
        Assert.Equal(2, app.Log.Lines.Count(line => line.Text.Contains("多语言id")));
    }

    [Fact]
    public void TextsOnTheScreenFollowTheLanguage()
    {
        GameStart.Open(app);
        var label = new SceneObject("Label").Add<Text>();
        var text = label.Owner.Add<LanguageText>();
        text.KeyLanguage = 235;
        text.RefreshLanguage();
        Assert.Equal("Leave the game?", label.Text);
        Assert.Equal("Leave the game?", app.Get<Translations>().Find(235));

        // Both changes must be heard. The second comes after the label is gone, so a destroyed
        // label must not break a change of language.
        var heard = 0;
        LanguageManager.LanguageChanged.Add(() => heard++);
        LanguageManager.Instance.SetLanguageType(LanguageType.ChineseSimplified);
        Assert.Equal("要退出游戏吗？", label.Text);
        Assert.Equal("要退出游戏吗？", app.Get<Translations>().Find(235));

        label.Owner.DestroyNow();
        LanguageManager.Instance.SetLanguageType(LanguageType.English);
        Assert.Equal(2, heard);
    }

    [Theory]
    [InlineData(LanguageType.English, "Models: 5", "9 Mar 2026", "×1.15")]
    [InlineData(LanguageType.ChineseSimplified, "模型数：5", "2026年3月9日", "×1.15")]
    [InlineData(LanguageType.German, "Modelle: 5", "9. März 2026", "×1,15")]
    public void CaptionsDaysAndFactorsAreWrittenAsTheLanguageDoes(LanguageType language, string caption, string day, string factor)
    {
        GameStart.Open(app);
        LanguageManager.Instance.SetLanguageType(language);
        Assert.Equal(caption, Texts.Labelled(TextId.KitModels, 5));
        Assert.Equal(day, Texts.Date(new DateTime(2026, 3, 9)));
        Assert.Equal(factor, Texts.Factor(1.15f));
    }

    /// <summary>
    /// The present is the evening of Friday, 15 January 2027. The 21st is six days off and its
    /// weekday is clear; the 22nd is a Friday again, so the date is written out.
    /// </summary>
    [Theory]
    [InlineData(15, "until tonight")]
    [InlineData(16, "until Saturday")]
    [InlineData(21, "until Thursday")]
    [InlineData(22, "until 22 Jan 2027")]
    public void TheLastDayOfAnEventHasNoNameThatCouldMeanNextWeek(int day, string text)
    {
        GameStart.Open(app);
        Assert.Equal(text, Texts.Until(new DateTime(2027, 1, day), new DateTime(2027, 1, 15, 20, 0, 0)));
    }

    /// <summary>
    /// French and Portuguese take the singular for 0 as well. Russian goes by the last digits: 21
    /// is treated like 1 and 3 takes the form for few, but 12 takes the form for many although it
    /// ends in 2. Arabic has one form for 3 to 10 and another for 11 to 99.
    /// </summary>
    [Theory]
    [InlineData(LanguageType.English, 0, "0 tickets")]
    [InlineData(LanguageType.English, 1, "1 ticket")]
    [InlineData(LanguageType.English, 21, "21 tickets")]
    [InlineData(LanguageType.French, 0, "0 ticket")]
    [InlineData(LanguageType.French, 2, "2 tickets")]
    [InlineData(LanguageType.Portuguese, 0, "0 bilhete")]
    [InlineData(LanguageType.Russian, 21, "21 билет")]
    [InlineData(LanguageType.Russian, 3, "3 билета")]
    [InlineData(LanguageType.Russian, 12, "12 билетов")]
    [InlineData(LanguageType.Russian, 1000, "1\u00A0000 билетов")]
    [InlineData(LanguageType.Arabic, 3, "3 تذاكر")]
    [InlineData(LanguageType.Arabic, 20, "20 تذكرة")]
    public void WordsAgreeWithTheirNumber(LanguageType language, int count, string text)
    {
        GameStart.Open(app);
        LanguageManager.Instance.SetLanguageType(language);
        Assert.Equal(text, Texts.Get(TextId.DailyDrawTicketCount, count));
    }

    /// <summary>
    /// Above one hundred the last two digits decide: 103 goes like 3 and 111 like 11, while 101
    /// takes a third form.
    /// </summary>
    [Theory]
    [InlineData(101, "101 تلميح كل يوم")]
    [InlineData(103, "103 تلميحات كل يوم")]
    [InlineData(111, "111 تلميحًا كل يوم")]
    public void ArabicWordsAgreeWithTheLastTwoDigits(int count, string text)
    {
        GameStart.Open(app);
        LanguageManager.Instance.SetLanguageType(LanguageType.Arabic);
        Assert.Equal(text, Texts.Get(TextId.VipTips, count));
    }

    [Theory]
    [InlineData(LanguageType.English, 1, "Roll the dice once")]
    [InlineData(LanguageType.English, 1200, "Roll the dice 1,200 times")]
    [InlineData(LanguageType.Arabic, 3, "ارمِ النرد 3 مرات")]
    public void OnceIsAWordInsteadOfANumber(LanguageType language, int count, string text)
    {
        GameStart.Open(app);
        LanguageManager.Instance.SetLanguageType(language);
        Assert.Equal(text, Texts.Get(11721, count));
    }

    /// <summary>
    /// The name decides: "de" becomes "d'" before the A of Alba and stays whole before Petra.
    /// </summary>
    [Theory]
    [InlineData("Alba", "Les voyages d'Alba")]
    [InlineData("Petra", "Les voyages de Petra")]
    public void FrenchElidesWordsBeforeAVowel(string name, string text)
    {
        GameStart.Open(app);
        LanguageManager.Instance.ChooseLanguage(LanguageType.French);
        Assert.Equal(text, Texts.Get(TextId.KnowledgeOf, name));
    }

    [Fact]
    public void ThousandsAreSeparatedButNotInErrorCodes()
    {
        GameStart.Open(app);
        Assert.Equal("Spend 1,500 diamonds on keys (×12,000)?", Texts.Get(491, 1500, 12_000L));
        // An error code keeps its digits together, unlike the amounts above, which are separated
        // as int and as long.
        Assert.EndsWith("(-100000)", Texts.Failure(-100_000), StringComparison.Ordinal);
        LanguageManager.Instance.SetLanguageType(LanguageType.Arabic);
        Assert.Equal(("1,080", "57.5%"), (Texts.Number(1080), Texts.Percent(57.5)));
        LanguageManager.Instance.ChooseLanguage(LanguageType.French);
        // U+00A0 is expected here. ICU culture data may give French the narrow U+202F instead,
        // which would fail this comparison.
        Assert.Equal("1\u00A0080", Texts.Number(1080));
    }

    /// <summary>
    /// Looks for a Chinese character directly followed by an ASCII comma, semicolon, colon or
    /// exclamation mark. The same signs after a Latin letter or a digit are let through.
    /// </summary>
    [Fact]
    public void ChineseTextsHaveChineseSigns() => Assert.DoesNotContain(
        LocalModelManager.Instance.LanguageSplit_chinesesimplified.GetAllBeans(),
        text => Regex.IsMatch(text.Chinesesimplified, @"\p{IsCJKUnifiedIdeographs}[,;:!]"));

    [Fact]
    public void LevelDescriptionsBreakNoLineAtSpacesWhereWordsHaveNone()
    {
        // Japanese gets a no-break space in place of the plain one, so a line can't break there.
        // English and Korean set words apart with spaces and must keep them breakable.
        LocalModelManager.Instance.LGLevelDesSplit_Japanese.GetBeanById(1)!.Japanese = "a b";
        Assert.Equal("a\u00A0b", LanguageManager.Instance.GetInfoByLevelDesID((int)LanguageType.Japanese, 1));
        Assert.Contains(' ', LanguageManager.Instance.GetInfoByLevelDesID((int)LanguageType.English, 1));
        Assert.Contains(' ', LanguageManager.Instance.GetInfoByLevelDesID((int)LanguageType.Korean, 1));
    }

    private static LanguageSplit_englishModel English => LocalModelManager.Instance.LanguageSplit_english;
}
