/*
 * Checks how master tables travel from the server into files and memory, and how rows and texts
 * are then looked up. Most tests call Update first, which fetches and installs the tables, and
 * then damage files, change the server's tables or empty the memory to see what is loaded again.
 * The manager, the language and BattleMaster's tables are static, so disposal resets them. Start
 * stands for a restart of the game that keeps the files.
 */
using Qel.Client.App;
using Qel.Client.Master;
using Qel.Content.Master;
using Qel.Engine;
using Qel.Shared.Constants.Common;
using Qel.Shared.Master;
using Qel.Shared.Protocol;
using Qel.Shared.Serialization;

namespace Qel.Client.Tests;

/// <summary>Each test begins like a first start: with tables to fetch, and without files.</summary>
public sealed class MasterStoreTests : ServerWorld
{
    public MasterStoreTests() => Wire.StartServer();

    /// <summary>
    /// Read anew on each use, so the tests don't hold on to a manager from before a restart.
    /// </summary>
    private static MasterdataManager Master => MasterdataManager.Instance;

    public override void Dispose()
    {
        base.Dispose();
        BattleMaster.Tables = null;
        MasterdataLocalizer.Instance = null;
        GameSetting.Lang = LanguageType.Japanese;
    }

    [Fact]
    public void Tables_are_installed_once_and_come_from_their_files_afterwards()
    {
        Assert.Empty(MasterdataManager.Get<MstCardRecord>().Records ?? []);
        // One loader per table exists before anything is fetched, so this number changes with the
        // number of tables.
        Assert.Equal(276, Master.Loaders.Count);
        Assert.Throws<ArgumentException>(BattleMaster.CreateLogicMaster); // no battle without rules
        Update();
        Assert.NotEmpty(BattleMaster.CreateLogicMaster());
        var cards = MasterdataManager.Get<MstCardRecord>().Records!.Length;
        Assert.True(cards > 100);

        Start();
        Assert.Equal(cards, MasterdataManager.Get<MstCardRecord>().Records!.Length);
        // Clearing the log leaves only the second update's requests. It asks for the hashes alone,
        // which shows that no table was fetched again.
        Wire.Log.Clear();
        Update();
        Assert.Equal(["/MasterData/MasterHash"], Wire.Log);
        Assert.Equal("OK", Message.Get(MstMessageEnum.Ok));
        Assert.False(Master.CheckValidation());
    }

    [Fact]
    public void Reading_that_was_called_off_can_begin_again()
    {
        Update();
        // This empties the tables in memory but leaves the files, so LoadCache has something to
        // read.
        MasterdataManager.Fill(_ => null);
        // The first call begins reading, and the second is refused because reading is under way.
        // Cancel lifts that, and the later call is accepted again.
        Assert.Equal((true, false), (Master.LoadCache(), Master.LoadCache()));
        Master.Cancel();
        Step();
        Assert.Null(MasterdataManager.Get<MstCardRecord>().Records);
        Assert.True(Master.LoadCache());
        StepUntil(() => Master.IsFinished);
        Assert.NotEmpty(MasterdataManager.All<MstCardRecord>());
    }

    [Fact]
    public void Only_tables_that_changed_or_were_damaged_are_installed_again()
    {
        Update();
        File.WriteAllBytes(Path.Combine(MasterdataManager.CachePath, "mst_card.save"), new byte[64]);
        // This file is sound in itself but holds another table's rows, so it can only be noticed
        // by what it contains.
        File.Copy(
            Path.Combine(MasterdataManager.CachePath, "mst_unit.save"),
            Path.Combine(MasterdataManager.CachePath, "mst_unit_grow.save"),
            overwrite: true);
        var packed = Records.Pack<MstWordRecord[]>([new() { Id = 7, Name = "新しい", En = "New" }]);
        // Only the words get new content and a version to match, the hash of the packed bytes; the
        // other tables pass through unchanged.
        var tables = Array.ConvertAll(Wire.Options.Tables(), table => table.RecordTypeName != "MstWordRecord" ? table : new MasterTable
        {
            RecordTypeName = table.RecordTypeName, Version = new Native.DefaultValidator().GetHash(packed), PackedArray = packed,
        });
        Wire.Options = Wire.Options with { Tables = () => tables };
        Wire.StartServer();
        ExpectLog("mst_card.save: This is no");

        Start();
        Assert.True(Master.CheckValidation());
        var asked = Array.Empty<string>();
        Wire.Answer = request =>
        {
            // Other requests have no name list and must not wipe out the one that was noted.
            // Returning null leaves the answer to the server.
            asked = (request as ProtocolCmdMasterDataRequest)?.NameList ?? asked;
            return null;
        };
        Update();
        // One table for each cause: a broken file, a file of another table, and a new version on
        // the server.
        Assert.Equal(["MstCardRecord", "MstUnitGrowRecord", "MstWordRecord"], asked);
        Assert.Equal("New", MasterdataManager.Get<MstWordRecord>(7)?.En);
        Assert.NotNull(MasterdataManager.Get<MstCardRecord>((long)MstCardEnum.ALICE));
    }

    [Fact]
    public void A_table_that_cannot_be_read_keeps_no_other_from_the_game_and_is_asked_for_again()
    {
        var tables = Array.ConvertAll(Wire.Options.Tables(), table => table.RecordTypeName != "MstCardRecord" ? table : new MasterTable
        {
            RecordTypeName = table.RecordTypeName, Version = "new", PackedArray = [1, 2, 3],
        });
        Wire.Options = Wire.Options with { Tables = () => tables };
        Wire.StartServer();
        // The three bytes can't be unpacked. The update must still finish, with this table empty
        // and the others filled.
        ExpectLog("The server's MstCard can't be used");
        Update();
        Assert.Empty(MasterdataManager.All<MstCardRecord>());
        Assert.NotEmpty(MasterdataManager.All<MstWordRecord>());
        Assert.Null(Master.Loaders["MstCardRecord"].Version); // so the next update asks for it
    }

    [Theory]
    [InlineData("", false)]
    [InlineData("another file", true)]
    public void All_tables_fit_into_one_file(string noted, bool isAnew)
    {
        Update();
        var cards = MasterdataManager.All<MstCardRecord>().Count;
        Assert.True(Master.SaveCachePack<MasterPack>(noted));
        // The pack is written over later steps. The fallback "none" keeps a missing entry from
        // ending the wait.
        StepUntil(() => Master.LocalHash.GetString("SaveMaster.Pack", "none") == noted);

        MasterdataManager.Fill(_ => null);
        Assert.True(Master.LoadCachePack<MasterPack>());
        StepUntil(() => MasterdataManager.Get<MstCardRecord>().Records is not null);
        Assert.Equal(cards, MasterdataManager.All<MstCardRecord>().Count);
        Wire.Log.Clear();
        Update();
        // The note saved with the pack decides: with "another file" the next update fetches the
        // tables again, although the pack itself was read without trouble.
        Assert.Equal(isAnew, Wire.Log.Contains("/MasterData/MasterData"));
    }

    [Fact]
    public void All_texts_follow_the_language()
    {
        // The texts come straight from the content, so this test needs no update from the server.
        BattleMaster.Tables = new Content();
        // The row is fetched once, before the language changes. Its name is compared again later,
        // so rows already in use must follow the language too.
        var knight = MasterdataManager.Get<MstCardRecord>((long)MstCardEnum.KNIGHTWHITE)!;
        var label = Place(new Label("つぎ") { With = [new LocalizeText()] });
        Step();
        var japanese = (Message.Get(MstMessageEnum.Cancel), Message.Get(MstMessageEnum.LimitDay, 3), knight.Name);
        Assert.Equal(("キャンセル", "あと3日", "つぎ"), (japanese.Item1, japanese.Item2, label.Text));
        Run(GameSetting.ChangeLanguage(LanguageType.English));
        // The label was converted when the world stepped, and is told here to convert again after
        // the change.
        label.SceneObject.Get<LocalizeText>()!.ForceConvert();
        Assert.Equal("Next", label.Text);
        Assert.Equal(("Cancel", "Days left: 3"), (Message.Get(MstMessageEnum.Cancel), Message.Get(MstMessageEnum.LimitDay, 3)));
        // Space to tilde is printable ASCII, so a Japanese letter left in the name would fail.
        Assert.All(knight.Name!, letter => Assert.InRange(letter, ' ', '~'));
        Assert.NotEqual(japanese.Name, knight.Name);
        Assert.Equal("", Message.Get(799));
        // A code without a text gives an empty string, as 1 does here, and so does an unknown
        // message id.
        Assert.Equal(
            ("You aren't in a team.", "Not enough crystals.", ""),
            (Message.GetErrorMessage(3001), Message.GetErrorMessage(201), Message.GetErrorMessage(1)));
        Assert.Equal("The server couldn't be reached.", Message.GetErrorMessage(-101));
    }

    /// <summary>
    /// One duplicate or negative id makes the whole table unsearchable: with 1, 2, 2 even id 1
    /// isn't found. Zero is a valid id.
    /// </summary>
    [Theory]
    [InlineData(new long[] { 1, 3, 7 }, 3, true, 1)]
    [InlineData(new long[] { 1, 3, 7 }, 4, false, -1)]
    [InlineData(new long[] { 1, 2, 2 }, 1, false, -1)] // none of them can be asked for
    [InlineData(new long[] { -1, 2 }, 2, false, -1)]
    [InlineData(new long[] { 0, 2 }, 0, true, 0)]
    public void Rows_are_found_by_ids_that_only_they_have(long[] ids, long id, bool isFound, int index)
    {
        var table = new MasterTable<MstWordRecord>();
        Assert.Null(table.Get(id));
        table.Initialize([.. ids.Select(each => new MstWordRecord { Id = each })], "");
        Assert.Equal((isFound, index), (table.TryGet(id, out _), table.IdToIndex(id)));

        // Filling the table again replaces rows and index together, so a table that couldn't be
        // searched before works with good rows.
        table.Initialize([new() { Id = id }], "");
        Assert.NotNull(table.Get(id));
    }

    /// <summary>
    /// Installing goes on after the request routine has ended, so the tables can't be relied on
    /// until IsFinished is true.
    /// </summary>
    private static void Update()
    {
        Run(Data.UpdateMaster());
        StepUntil(() => Master.IsFinished);
        Step();
    }

    private sealed class Content : IBattleTables
    {
        private readonly MasterTables _rows = MasterTables.Load();

        public IMasterRecord[] Get(Type recordType) => _rows.Get(recordType);
    }
}
