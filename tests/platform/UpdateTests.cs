using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;
using Brinecast.Server;

namespace Brinecast.Tests;

// A server whose tables and texts are newer than the game's.
public class UpdateTests : StartTest
{
    const string Greeting = "Title/Title_Greeting";
    readonly string _content;

    public UpdateTests()
    {
        _content = Profile.PathOf("server");
        foreach (var folder in new[] { "tables", "texts/en/lobby" })
        {
            Directory.CreateDirectory(Path.Combine(_content, folder));
            foreach (var file in Directory.GetFiles(ContentFolder.Of(folder))) File.Copy(file, Path.Combine(_content, folder, Path.GetFileName(file)));
        }
        Edit("tables/Global.txt", "\n1\t370\t", "\n1\t371\t");
        Edit("texts/en/lobby/Title.txt", "Where shall we fish today?", "Hronk?");
    }

    void Edit(string path, string old, string now)
    {
        var file = Path.Combine(_content, path);
        var text = File.ReadAllText(file);
        Assert.Contains(old, text);
        File.WriteAllText(file, text.Replace(old, now));
    }

    GameServer StartServer(GameClock clock) => GameServer.Start(new()
    {
        DataFile = Profile.PathOf("server.db"), Tables = TableReader.ReadFolder(Path.Combine(_content, "tables")), TablesFolder = Path.Combine(_content, "tables"), Clock = clock, Seed = 1,
    });

    static (float, string) Content => (TableData.Instance.GetGlobal(1)!.DefaultValue, CV_Localization.GetText(Greeting, eTextCategory.Null));
    static readonly (float, string) Old = (370, "Where shall we fish today?"), New = (371, "Hronk?");

    [Theory]
    [InlineData("/content/update.txt", "")]
    [InlineData("/content/update.txt", "Global.txt\t../\t1\t1")]
    [InlineData("/content/texts/en/lobby/Title.txt", "")]
    [InlineData("/content/texts/en/lobby/Title.txt", "Hronk.")]
    public void A_broken_update_leaves_the_game_as_it_was_and_the_next_start_completes_it(string path, string answer)
    {
        using var server = StartServer(World.Clock);
        using var moody = new MoodyServer(server.Address, path, answer, times: 2);
        Begin(moody.Address);
        for (int i = 0; i < 2; i++)                                  // tries again, then gives up
        {
            Assert.True(Host.RunUntil(() => World.FindComponent<BasePopup>() is { IsVisible: true }));
            if (i == 0) World.FindComponent<BasePopup>()!.BtnOk();
            else World.FindComponent<BasePopup>()!.BtnCancel();
            Host.Run(0.5f);
        }
        Assert.True(Host.RunUntil(() => IsInLobby));
        Assert.Equal(Old, Content);

        Restart();
        Assert.Equal(New, Content);
    }

    [Fact]
    public void What_was_fetched_serves_the_next_start_and_only_for_this_server()
    {
        using (var server = StartServer(World.Clock))
        {
            Begin(server.Address);
            Assert.True(Host.RunUntil(() => IsInLobby));
            Assert.Equal(New, Content);

            using var moody = new MoodyServer(server.Address, "/content/tables/Global.txt", "", times: 9);
            Array.Fill(NetworkService.Instance._serverUrl, moody.Address);
            Restart();
            Assert.Equal(New, Content);
        }
        var other = StartServer(skipsTutorial: false);
        Array.Fill(NetworkService.Instance._serverUrl, other.Address);
        Restart();
        Assert.Equal(Old, Content);
    }

    // A newer game may have other columns.
    [Fact]
    public void Tables_that_this_game_cannot_read_are_not_taken()
    {
        Edit("tables/Global.txt", "\n2\t", "\n2\t0\t");
        using var server = StartServer(World.Clock);
        Begin(server.Address);
        Assert.True(Host.RunUntil(() => World.FindComponent<BasePopup>() is { IsVisible: true }));
        World.FindComponent<BasePopup>()!.BtnCancel();
        Assert.True(Host.RunUntil(() => IsInLobby));
        Assert.Equal(Old, Content);
    }
}
