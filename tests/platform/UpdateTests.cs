/*
 * Runs the game against servers whose content differs from its own and checks which tables, texts
 * and pictures it ends up with. The constructor copies the game's content into a folder for the
 * server and changes one number and one greeting, so that Old and New tell the two apart. A test
 * edits that folder, starts a server on it, and then begins or restarts the game. MoodyServer
 * stands between the two where an answer has to be spoilt, and a bare Site where the list itself
 * is made up.
 */
using System.Text;
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;
using Brinecast.Server;

namespace Brinecast.Tests;

// The game fetches tables, texts and pictures from a server that has newer ones.
public class UpdateTests : StartTest, IXUpdateProgress
{
    const string Greeting = "Title/Title_Greeting";
    readonly string _content;

    /// <summary>
    /// Works on copies in the test's profile, so the game's own content stays as it was and can be
    /// compared with.
    /// </summary>
    public UpdateTests()
    {
        _content = Profile.PathOf("server");
        foreach (string folder in new[] { "tables", "texts/en/lobby" })
        {
            Directory.CreateDirectory(Path.Combine(_content, folder));
            foreach (string file in Directory.GetFiles(ContentFolder.Of(folder)))
                File.Copy(file, Path.Combine(_content, folder, Path.GetFileName(file)));
        }
        // The line break before the 1 and the tabs tie the change to the row with index 1, so that
        // the same number elsewhere stays.
        Edit("tables/Global.txt", $"\n1\t{Old.Item1}\t", $"\n1\t{New.Item1}\t");
        Edit("texts/en/lobby/Title.txt", "Where shall we fish today?", "Hronk?");
    }

    /// <summary>
    /// Fails if the old text isn't there, since a replacement that changes nothing would leave a
    /// test without its point. Every occurrence is replaced.
    /// </summary>
    void Edit(string path, string old, string now)
    {
        string file = Path.Combine(_content, path);
        string text = File.ReadAllText(file);
        Assert.Contains(old, text);
        File.WriteAllText(file, text.Replace(old, now));
    }

    /// <summary>
    /// A server keeps the content that it found when it started, so Edit has to come before this
    /// call to have an effect. With port 0 the system picks a free one, and a second server in the
    /// same test needs its own data file.
    /// </summary>
    GameServer StartServer(GameClock clock, string data = "server.db", int port = 0) => GameServer.Start(new()
    {
        DataFile = Profile.PathOf(data),
        Tables = TableReader.ReadFolder(Path.Combine(_content, "tables")),
        TablesFolder = Path.Combine(_content, "tables"),
        Clock = clock,
        Seed = 1,
        Port = port,
    });

    /// <summary>
    /// Read anew at each use, so it shows what the game has loaded at that moment.
    /// </summary>
    static (float, string) Content => (TableData.Instance.GetGlobal(1)!.DefaultValue, CV_Localization.GetText(Greeting, eTextCategory.Null));
    /// <summary>
    /// Has to stand above New, because static fields are set in the order of the text. The other
    /// way round, New would be built from an Old that is still zero.
    /// </summary>
    static readonly (float, string) Old = (TableReader.ReadFolder(ContentFolder.Tables).GetGlobal(1)!.DefaultValue, "Where shall we fish today?");
    static readonly (float, string) New = (Old.Item1 + 1, "Hronk?");

    /// <summary>
    /// Spoils the update in three ways: a list with a path in place of a checksum, an empty file,
    /// and a file with other text than the list promises.
    /// </summary>
    [Theory]
    [InlineData("/content/update.txt", "Global.txt\t../\t1\t1")]
    [InlineData("/content/texts/en/lobby/Title.txt", "")]
    [InlineData("/content/texts/en/lobby/Title.txt", "Hronk.")]
    public void A_broken_update_leaves_the_game_as_it_was_and_the_next_try_completes_it(string path, string answer)
    {
        using var server = StartServer(World.Clock);
        // Spoils the first two answers, which the loop below uses up. The third try, after the
        // second OK, gets the real one.
        using var moody = new MoodyServer(server.Address, path, answer, times: 2);
        Begin(moody.Address);
        for (int i = 0; i < 2; i++)
        {
            Assert.True(Host.RunUntil(() => World.FindComponent<BasePopup>() is { IsVisible: true }));
            Assert.Equal(Old.Item2, CV_Localization.GetText(Greeting, eTextCategory.Null));
            World.FindComponent<BasePopup>()!.BtnOk();
            // Lets the confirmed popup go, or the next round could take it for a new one.
            Host.Run(0.5f);
        }
        Assert.True(Host.RunUntil(() => IsInLobby));
        Assert.Equal(New, Content);
    }

    [Fact]
    public void Without_the_list_the_player_is_told_why_and_the_game_ends()
    {
        using var server = StartServer(World.Clock);
        // Two mebibytes of dots, more than the game accepts for a list.
        using var moody = new MoodyServer(server.Address, "/content/update.txt", new string('.', 2 << 20), times: 1);
        Begin(moody.Address);
        Assert.True(Host.RunUntil(() => World.FindComponent<Popup_UpdateData>() != null));
        // Here the wait has to run out: without a list the game mustn't reach the lobby with what
        // it has.
        Assert.False(Host.RunUntil(() => IsInLobby, 5));
        Assert.Equal("The file is too large. Update Data", World.FindComponent<Popup_UpdateData>()!.Info);
        World.FindComponent<Popup_UpdateData>()!.OnBtnOk();
        Assert.True(World.IsQuitting);
    }

    [Fact]
    public void What_was_fetched_serves_the_next_start_and_only_for_this_server()
    {
        using (var server = StartServer(World.Clock))
        {
            using var moody = new MoodyServer(server.Address, "/content/tables/Global.txt", "", times: 0);
            Begin(moody.Address);
            Assert.True(Host.RunUntil(() => IsInLobby));
            Assert.Equal(New, Content);

            // From now on the table would arrive empty. The restart still shows the new number, so
            // the table came from the disk.
            moody.TimesLeft = 9;
            Restart();
            Assert.Equal(New, Content);
        }
        // Offers the game's own tables. If what the first server sent were used here as well, the
        // new number would show up again.
        using var other = GameServer.Start(new()
        {
            DataFile = Profile.PathOf("other.db"), Tables = TableReader.ReadFolder(ContentFolder.Tables), Clock = World.Clock
        });
        Array.Fill(NetworkService.Instance._serverUrl, other.Address);
        Restart();
        Assert.Equal(Old, Content);
    }

    /// <summary>
    /// The tests hand themselves to XUpdate.Init as the place to report progress, and none of them
    /// looks at it.
    /// </summary>
    void IXUpdateProgress.SetUpdateBarMaxCount(int count, long totalUpdateDataSize) { }
    void IXUpdateProgress.AddUpdateCount() { }

    // One server names other files each time and never sends them all; the other names files that are far too large.
    [Theory, InlineData(9, 1), InlineData(256 << 20, 0)]
    public void No_server_fills_the_disk(int size, int kept)
    {
        // Goes up with each request for the list, so a.png is 1, 2 and then 3 bytes long and
        // counts as another file each time. The promised b.png arrives empty, which makes every
        // update fail.
        int round = 0;
        using var site = new Site(http => Site.Send(http, http.Request.Path.Value switch
        {
            "/update.txt" => Encoding.UTF8.GetBytes(UpdateFile.WriteList([UpdateFile.Of("a.png", new byte[++round]), new("b.png", "", 1, size)])),
            "/a.png" => new byte[round],
            _ => [],
        }));
        for (int i = 0; i < 3; i++)
        {
            var update = XUpdate.Init(site.Address, this);
            Assert.True(Host.RunUntil(() => update.IsCompleted));
            Assert.IsType<IOException>(update.Exception!.InnerException);
        }
        // With small files the a.png of the last round stays and those before it are cleared away.
        // With a promised size of 268,435,456 bytes nothing is kept at all. The server.txt beside
        // them isn't counted.
        Assert.Equal(kept, Directory.GetFiles(Profile.PathOf("update")).Count(file => !file.EndsWith("server.txt")));
    }

    [Fact]
    public void A_table_counts_however_its_name_is_written_but_not_a_second_one_beside_it()
    {
        byte[] table = File.ReadAllBytes(Path.Combine(_content, "tables/Global.txt"));
        // Describes the table that the game already has, so it needn't be fetched. The site would
        // answer a request for it with the other table.
        var own = UpdateFile.Of("tables/Global.txt", File.ReadAllBytes(ContentFolder.Of("tables/Global.txt")));
        var other = UpdateFile.Of("tables/global.TXT", table);
        // Alone, the oddly written name replaces the game's table. Beside the properly written one
        // it is ignored, so the old number stays.
        foreach (var (files, expected) in new[] { ([other], New), (new[] { own, other }, Old) })
        {
            byte[] list = Encoding.UTF8.GetBytes(UpdateFile.WriteList(files));
            using var site = new Site(http => Site.Send(http, http.Request.Path == "/update.txt" ? list : table));
            var update = XUpdate.Init(site.Address, this);
            Assert.True(Host.RunUntil(() => update.IsCompletedSuccessfully));
            Assert.Equal(expected.Item1, GameContent.Current.ReadTables().GetGlobal(1)!.DefaultValue);
        }
    }

    // "plumless" and "buckeroo" have the same checksum, and so have the files that contain them. The game must not take one for the other.
    [Fact]
    public void What_one_server_sent_never_passes_for_anothers_and_each_keeps_its_player()
    {
        const string Title = "texts/en/lobby/Title.txt";
        Edit(Title, New.Item2, "plumless");
        // Has to start before the next edit. Both servers use the same folder, and this one goes
        // on sending "plumless" after the file has changed.
        using var one = StartServer(World.Clock);
        Edit(Title, "plumless", "buckeroo");
        using var other = StartServer(World.Clock, "other.db");
        Begin(one.Address);
        Assert.True(Host.RunUntil(() => IsInLobby));
        // Comes back to both servers after their texts have been stored, which is when one could
        // be mistaken for the other.
        foreach (var (server, greeting) in new[] { (other, "buckeroo"), (one, "plumless"), (other, "buckeroo") })
        {
            Array.Fill(NetworkService.Instance._serverUrl, server.Address);
            Restart();
            Assert.Equal(greeting, Content.Item2);
        }
    }

    // The server's tables have columns that this game can't read. With its own tables it would meet fish that it doesn't know.
    [Fact]
    public void Nobody_plays_with_other_tables_than_the_servers()
    {
        // Puts an extra column in front of every row after the first line, so that all the values
        // move one place along.
        Edit("tables/Global.txt", "\n", "\n0\t");
        using var server = StartServer(World.Clock);
        Begin(server.Address);
        Assert.True(Host.RunUntil(() => World.FindComponent<BasePopup>() is { IsVisible: true }));
        // The way out is to quit. The game doesn't fall back on the tables that it came with.
        World.FindComponent<BasePopup>()!.BtnCancel();
        Assert.True(World.IsQuitting);
    }

    [Fact]
    public void Who_plays_while_the_server_gets_new_content_may_land_the_fish_and_then_starts_again_with_it()
    {
        var server = StartServer(World.Clock);
        // The servers that follow have to take the same port, because the running game keeps the
        // address that it began with.
        int port = new Uri(server.Address).Port;
        Begin(server.Address);
        Assert.True(Host.RunUntil(() => IsInLobby));
        server.Dispose();
        server = StartServer(World.Clock, port: port);               // with the same content, so that everybody simply goes on
        // Puts a fish on the hook before the content changes, so that there is something under way
        // to finish.
        Succeed(new BitingFishService { Context = { ig_type = 1, stage_idx = 501 } }.Request());
        server.Dispose();
        Edit("texts/en/lobby/Title.txt", New.Item2, "Hronk!");
        using var newer = StartServer(World.Clock, port: port);
        Succeed(new FishingSuccService().Request());
        Succeed(new CaughtFishSellService().Request());
        Succeed(new UserTutorialStepUpService().Request());          // a lesson that was under way counts, too

        // This would begin something new, so it is refused with RestartNeeded, unlike the three
        // requests above.
        new RetryFishingService().Request();                         // its price may have changed, too
        Assert.True(Host.RunUntil(() => World.FindComponent<BasePopup>() is { IsVisible: true }));
        Assert.Equal(CV_Localization.GetProtocolResult(ResultCode.RestartNeeded), World.FindComponent<BasePopup>()!.Info);
        World.FindComponent<BasePopup>()!.BtnOk();
        // Waits for the lobby to go first, since the old one is still there when OK is pressed.
        Assert.True(Host.RunUntil(() => !IsInLobby) && Host.RunUntil(() => IsInLobby));
        Assert.Equal("Hronk!", Content.Item2);

        void Succeed(WaitForResponse reply) => Assert.True(Host.RunUntil(() => reply.IsSuccess), $"It ended with {reply.code}.");
    }

    // The designer's editor writes other line ends, one row has a mistake in it, and one file has blanks in its name, which no
    // update may have.
    [Fact]
    public void What_a_designer_saves_reaches_the_players_with_its_pictures()
    {
        Edit("tables/Global.txt", "\n", "\r\n");
        // Relies on the line ends from the edit above. It adds an empty line and gives row 2 a
        // column too many, so that row is dropped, while row 1 still arrives.
        Edit("tables/Global.txt", "\r\n2\t", "\r\n\r\n2\t0\t");
        File.AppendAllText(Path.Combine(_content, "tables/Global.txt"), "\r\n");
        File.Copy(Path.Combine(_content, "tables/Global.txt"), Path.Combine(_content, "tables/Copy of Global.txt"));
        Directory.CreateDirectory(Path.Combine(_content, "pictures/goods"));
        // Colours just the first pixel, with 200 in its first channel and 255 in its fourth.
        File.WriteAllBytes(Path.Combine(_content, "pictures/goods/Item_9999.png"), new Pixels(4, 2) { Data = { [0] = 200, [3] = 255 } }.Encode());
        using var server = StartServer(World.Clock);
        Begin(server.Address);
        Assert.True(Host.RunUntil(() => IsInLobby));
        Assert.Equal(New, Content);
        Assert.Null(TableData.Instance.GetGlobal(2));
        var picture = PictureBook.Paint("Item_9999/rim", 8);
        Assert.Equal((8, 8), (picture.Width, picture.Height));
        // Fitted into 8 by 8, the 4 by 2 picture becomes 8 by 4 with two free rows above it. So
        // row 0 starts with 0 and row 2 with the 200 of the coloured pixel. A row takes 8 * 4
        // bytes.
        Assert.Equal([0, 200], new[] { 0, 2 }.Select(row => (int)picture.Data[row * 8 * 4]));
    }
}
