/*
 * Checks how localization tables become the texts, numbers, dates and capitals of a language.
 * StartGame writes small tables into a temporary data folder, starts a game on it and loads them,
 * after which the tests ask LocalizationPlatform for texts. The tests for dates and for gaps use
 * the shipped data instead, and the one for Korean particles needs no game at all.
 */
namespace Kestrova.Tests;

public sealed class LocalizationTests : IDisposable
{
    const string MainPath = "GameData/LocalizationCSV.csv";

    /// <summary>Read after the main table: supplies only the texts that are missing there.</summary>
    const string SupplementPath = "GameData/LocalizationLite.csv";

    /// <summary>
    /// Each test has its own folder. The game is disposed of when the test method ends, which is
    /// before Dispose deletes the folder.
    /// </summary>
    readonly DirectoryInfo data = Directory.CreateTempSubdirectory();

    public void Dispose() => data.Delete(recursive: true);

    /// <summary>
    /// The files must be in place before the game starts, and the system language, keyboard and
    /// language list before LoadLocalization, which is called last.
    /// </summary>
    Game StartGame(string language, string main, string supplement = "")
    {
        var folder = data.CreateSubdirectory("HalvernGamesData/game_variable_api_files/cdn_files").FullName;
        Directory.CreateDirectory(Path.Combine(folder, "GameData"));
        File.WriteAllText(Path.Combine(folder, MainPath), main);
        File.WriteAllText(Path.Combine(folder, SupplementPath), supplement);
        // French gets its own separators, which the number test relies on; German states none.
        File.WriteAllText(Path.Combine(data.FullName, "languages.json"),
            """[{ "name": "French", "code": "fr", "group": " ", "decimal": "," }, { "name": "German", "code": "de" }]""");

        var game = new Game(folders: GameFolders.CreateTemporary() with { Data = data.FullName }) { SystemLanguage = language };
        // As on a French keyboard, the key W carries a Z, so [W] in a text has to become Z. T has
        // no entry and keeps its name.
        game.Input.SetKeyboard(new Dictionary<Key, string> { [Key.W] = "Z" });
        // The order of this list is the order in which NextLanguage goes round: English, French,
        // German, and English again.
        StaticDataManager.InitFromGenericDTO([new("""
            { "all": [
                { "model": "static_game_data.localizationbible", "pk": "English" },
                { "model": "static_game_data.localizationbible", "pk": "French" },
                { "model": "static_game_data.localizationbible", "pk": "German" }
            ] }
            """)]);
        LocalizationPlatform.LoadLocalization();
        return game;
    }

    /// <summary>
    /// With k#A##C the empty cell is dropped, so the texts are A and C, and French, the second
    /// language, gets C. A row that has no text for French falls back to the supplement, hence
    /// late. Quotes protect the separator, and a doubled quote stands for one.
    /// </summary>
    [Theory]
    [InlineData("k#A#B#C", "B")]
    [InlineData("k#A##C", "C")]   // empty cells and "new" are skipped: later texts move up
    [InlineData("k#A#new#C", "C")]
    [InlineData("k#A", "late")]
    [InlineData("k#A#\"B#C\"#D", "B#C")]
    [InlineData("k#A#\"say \"\"B\"\"\"", "say \"B\"")]
    [InlineData("k#A#one\\ntwo", "one\ntwo")]
    [InlineData("other#A#B", "late")]
    [InlineData("k#A#[W] or [T]", "Z or T")]
    public void A_row_gives_its_texts_to_the_languages_in_their_order(string row, string french)
    {
        // The supplement's header names no languages, so its texts are assigned by position alone.
        // Its row new also shows that the word is skipped as a text but not as a key.
        using var game = StartGame("fr", "key#English#French#German\r\n" + row + "\r\n", "key\nk#late#late\nnew#English only");
        Assert.Equal(french, LocalizationPlatform.GetTranslatedText("k"));
        // A key without a French text gives the English one, and an unknown key comes back in
        // reversed brackets, where it is easy to spot.
        Assert.Equal("English only", LocalizationPlatform.GetTranslatedText("new"));
        Assert.Equal("]missing[", LocalizationPlatform.GetTranslatedText("missing"));
    }

    [Fact]
    public void The_language_follows_the_system_until_the_player_chooses()
    {
        using var game = StartGame("de", "key#English#French#German\nk#A#B#C");
        Assert.Equal("C", LocalizationPlatform.GetTranslatedText("k"));

        var refreshCount = 0;
        MessageManagerScript.RefreshLocalizationList.Add(() => refreshCount++);
        // German is the last language, so the next one is English and the one after that French.
        LocalizationPlatform.NextLanguage();
        Assert.Equal("A", LocalizationPlatform.GetTranslatedText("k"));
        LocalizationPlatform.NextLanguage();
        // Group and decimal signs come from languages.json, not from the machine that runs the
        // test.
        Assert.Equal("1 234,5", 1234.5.ToString("N1", LocalizationPlatform.Numbers));
        Assert.Equal(2, refreshCount);

        // Loading again must keep the player's French although the system is still German.
        LocalizationPlatform.LoadLocalization();
        Assert.Equal("B", LocalizationPlatform.GetTranslatedText("k"));
        Assert.Equal("A", LocalizationPlatform.GetEnglishText("k"));
    }

    /// <summary>
    /// French writes an ordinal for the first day of the month alone. Turkish has two letters i:
    /// the dotted one becomes İ and the dotless ı becomes I, which the usual capitals would mix up.
    /// </summary>
    [Theory]
    [InlineData("French", "1er janvier", "2 janvier", "Dernier été", "DERNIER ÉTÉ")]
    [InlineData("Turkish", "1 Ocak", "2 Ocak", "Barikat altında", "BARİKAT ALTINDA")]
    public void Dates_and_capitals_are_those_of_the_language(string language, string first, string second, string name, string capitals)
    {
        using var player = new NewPlayer();
        LocalizationPlatform.SelectLanguage(StaticDataFinder.GetAllLocalisationBibles().FindIndex(bible => bible.pk == language));
        Assert.Equal(first, LocalizationPlatform.FormatDate(new(2027, 1, 1)));
        Assert.Equal(second, LocalizationPlatform.FormatDate(new(2027, 1, 2)));
        Assert.Equal(capitals, LocalizationPlatform.ToUpper(name));
    }

    /// <summary>
    /// The particle depends on whether the last syllable ends in a consonant. One that ends in ㄹ,
    /// such as 일, takes 을 and 은 but 로 instead of 으로. A number goes by how it is spoken: 20 ends in
    /// 십, so in a consonant.
    /// </summary>
    [Theory]
    [InlineData("리넷", "리넷을 / 리넷은 / 리넷으로")]
    [InlineData("코르비드", "코르비드를 / 코르비드는 / 코르비드로")]
    [InlineData("미사일", "미사일을 / 미사일은 / 미사일로")]
    [InlineData("와스프 20", "와스프 20을 / 와스프 20은 / 와스프 20으로")]
    public void Korean_particles_follow_the_last_letter(string name, string expected) =>
        Assert.Equal(expected, "{0}을(를) / {0}은(는) / {0}(으)로".Fill(name));

    [Fact]
    public void The_shipped_tables_have_no_gaps()
    {
        using var game = new Game();
        var rows = Directory.GetFiles(game.Folders.Data, "*Localization*.csv", SearchOption.AllDirectories)
            .SelectMany(table => CSVReader.ReadCSV(File.ReadAllText(table), '#')).ToArray();
        // The first row of the first table sets the number of filled cells for every table, so one
        // empty cell or a table with fewer languages fails.
        Assert.All(rows, row => Assert.Equal(rows[0].Length, row.Count(cell => cell.Length > 0)));
    }
}
