/*
 * Tests the services around the game without their real partners: reward videos, the list of other
 * games, the event log and the promotion. A fake video source and a small local web site stand in
 * for the partners and note what they are asked. The game is moved on with Host.Run or
 * Host.RunUntil, since its answers come while it runs.
 */
using System.Text;
using Brinecast.Client;
using Brinecast.Engine;

namespace Brinecast.Tests;

public class PlatformTests : GameTest
{
    /// <summary>
    /// Load answers at once, with failure for the first EmptyTimes calls. Show just stores the two
    /// callbacks, so that a test can call them in whatever order it likes.
    /// </summary>
    sealed class Videos : IRewardedVideo
    {
        public int Asked, EmptyTimes;
        public Action? Rewarded, Closed;
        public void Load(Action<bool> callback) => callback(++Asked > EmptyTimes);
        public void Show(Action rewarded, Action closed) => (Rewarded, Closed) = (rewarded, closed);
    }

    /// <summary>
    /// The reward needs both events, in either order, and a repeated event pays nothing more. One
    /// event without the other pays nothing.
    /// </summary>
    [Theory]
    [InlineData("reward close", 1)]
    [InlineData("close reward", 1)]
    [InlineData("reward reward close close", 1)]
    [InlineData("reward", 0)]
    [InlineData("close", 0)]
    public void A_video_pays_once_and_only_who_saw_it_to_its_end(string events, int paid)
    {
        var videos = new Videos();
        TR_AdsManager.Instance.Source = videos;
        int rewards = 0;
        TR_AdsManager.Instance.Show(() => rewards++, () => Assert.Fail("There is a video."));
        // Gives the manager time to load the video and show it. Until then both callbacks are
        // null.
        Host.Run(0.1f);
        foreach (string what in events.Split(' ')) (what == "reward" ? videos.Rewarded! : videos.Closed!)();
        Assert.Equal(paid, rewards);
    }

    [Fact]
    public void Who_has_no_video_is_asked_less_and_less_often_and_the_player_hears_of_it_soon()
    {
        var videos = new Videos { EmptyTimes = int.MaxValue };
        TR_AdsManager.Instance.Source = videos;
        int failures = 0;
        TR_AdsManager.Instance.Show(() => { }, () => failures++);
        Host.Run(10);
        Assert.Equal(1, failures);
        // Makes 600 in all. Tries at a short, steady interval would go past 9, so the pauses have
        // to grow.
        Host.Run(590);
        Assert.InRange(videos.Asked, 6, 9);
        videos.EmptyTimes = 0;
        // Long enough for the next try even after the longest pause, and that try finds a video.
        Host.Run(301);
        Assert.True(TR_AdsManager.Instance.IsAdmobRewardLoad);
        Assert.Null(videos.Rewarded);                                // a video that came too late isn't shown
    }

    /// <summary>
    /// "all" and "empty" count like a missing list. A list of allowed countries decides alone, so
    /// "kr" is offered although it is denied too. With just a denied list, an unknown country is
    /// refused.
    /// </summary>
    [Theory]
    [InlineData("", "", "", true)]
    [InlineData("all", "empty", "", true)]
    [InlineData("kr|jp", "kr", "kr", true)]
    [InlineData("kr|jp", "", "de", false)]
    [InlineData("", "kr", "kr", false)]
    [InlineData("", "kr", "de", true)]
    [InlineData("", "kr", "", false)]
    public void A_game_is_offered_where_its_makers_want_it(string allowed, string denied, string country, bool isOffered) =>
        Assert.Equal(isOffered, new MoreManager.Game("a", "b", allowed, denied).IsFor(country));

    [Fact]
    public void What_is_paid_is_noted_with_the_name_of_its_parameter()
    {
        Directory.CreateDirectory(Profile.Folder);
        // The line break in the name becomes a blank, because each event has to stay on one line
        // of the log.
        FacebookWrapper.Instance.LogAppEvent("Old\nboot", 1200);
        CV_App.Instance.AnalyseFacebook(new() { InappId = "coral_80", ItemCount = 80 });
        // Cuts off the first column and compares the rest.
        Assert.Equal(["fb_mobile_spent_credits\tmygame_purchased_item\tOld boot\t1200", "Purchase\tmygame_packagename\tcoral_80\t80.00"],
            File.ReadLines(Profile.PathOf("events.log")).Select(line => line.Split('\t', 2)[1]));
    }

    // ---- lists and pictures from the net ----

    [Fact]
    public void The_lists_are_read_from_the_net_and_their_pictures_only_once()
    {
        List<string> asked = [];
        // The site reads this variable at each request, so changing it later changes the list that
        // is sent.
        string first = "a";
        using var site = new Site(http =>
        {
            var (here, path) = ($"http://{http.Request.Host}/", http.Request.Path.Value![1..]);
            var games = Enumerable.Range(0, 13)
                .Select(i => $$"""{"AOS_PACKAGE":"{{(i == 12 ? "brinecast" : i == 11 ? "org.tea" : $"../{i}")}}","IMG_URL":"{{here}}../{{i}}"}""");
            // Requests may be answered on several threads at once, and a List isn't made for that.
            lock (asked) asked.Add(path);
            return Site.Send(http, path switch
            {
                "more" =>
                    Encoding.UTF8.GetBytes($$"""{"DENY_APPID":"empty","RATE":"0","GOTIT_IMG_URL":"{{here}}badge","PACKAGE":[{{string.Join(",", games)}}]}"""),
                "promotion" =>
                    Encoding.UTF8.GetBytes($$"""{"notilistcnt":2,"notilist":[{"id":"{{first}}","url":"{{here}}{{first}}"},{"id":"a","url":"{{here}}a"}]}"""),
                _ => new Pixels(2, 2).Encode()
            });
        });
        string address = site.Address;
        CV_App.Instance.Build = new() { MoreGamesUrl = address + "more", PromotionUrl = address + "promotion" };

        string shared = Profile.PathOf("share");
        Directory.CreateDirectory(Path.Combine(shared, "applications"));
        // A desktop entry in a folder named by XDG_DATA_DIRS makes org.tea count as installed. The
        // variable holds for the whole process, so it is removed right after the list is read.
        File.WriteAllText(Path.Combine(shared, "applications", "org.tea.desktop"), "");
        Environment.SetEnvironmentVariable("XDG_DATA_DIRS", shared);
        WaitFor(MoreManager.Instance.connect_cdn());
        Environment.SetEnvironmentVariable("XDG_DATA_DIRS", null);
        Assert.Equal(["org.tea"], MoreManager.Instance.getIconlist().Where(game => game.IsInstalled).Select(game => game.Package));
        Assert.Equal((true, false), (MoreManager.Instance.Looks.GotIt != null, MoreManager.Instance.Looks.Background != null));
        // The list gives a chance of 0 percent, and only the first call is left to chance.
        Assert.Equal((false, true), (MoreManager.Instance.isMoreViewOk(), MoreManager.Instance.isMoreViewOk()));
        Assert.DoesNotContain(MoreManager.Instance.getIconlist(), game => game.Package == "brinecast");
        WaitFor(CV_CrossPromotion.Instance.Init());
        Assert.NotNull(CV_CrossPromotion.Instance.GetTexture());

        first = "b";                                                 // the list names another game first, but what is already recommended stays
        asked.Clear();
        WaitFor(CV_CrossPromotion.Instance.Init());
        Assert.Equal(["promotion"], asked);

        // Runs the game while it waits. A task that failed is completed too, so GetResult is there
        // to throw its exception.
        void WaitFor(Task task)
        {
            Assert.True(Host.RunUntil(() => task.IsCompleted));
            task.GetAwaiter().GetResult();
        }
    }
}
