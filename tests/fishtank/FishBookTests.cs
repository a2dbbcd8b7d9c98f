/*
 * Completes a set by landing each of its fishes, then opens the book and checks the count, the
 * length shown for a fish and the reward. The catches come before the page is pushed, so the book
 * opens with the set complete. Sets are found by their title on the screen, through Head and
 * Texts.
 */
using Brinecast.Client;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Tests;

// The fish book as the player uses it, with the real server.
public sealed class FishBookTests : LobbyTest
{
    [Fact]
    public void A_complete_set_is_counted_and_its_reward_taken_once()
    {
        const int Nap = 303, Length = 1234;
        var fishes = TableData.Instance.GetCollection(Nap)!.FishIndex;
        foreach (int fish in fishes)
        {
            var bite = CheatBitingFishService.Spawn();
            (bite.Context.fish_index, bite.Context.fish_size, bite.Context.stage_idx) = (fish, Length, 501);
            // The landing is requested only when the bite has succeeded, and landed succeeds only
            // when both have.
            var landed = bite.Request().OnSuccess(_ => FishingSuccService.Spawn().Request());
            Assert.True(Host.RunUntil(() => landed.IsSuccess));
            Host.Run(1);
        }

        FlowNavigationHelper.PushPage(ePageUi.Collection_Ui);
        Assert.True(Host.RunUntil(() => FlowNavigationHelper.HasPage(ePageUi.Collection_Ui)));
        Host.Run(1);
        Assert.Contains($"({fishes.Length}/{fishes.Length})", Texts(Nap));
        // Another set shows that fishes are counted for their own set only.
        Assert.Contains($"(0/{TableData.Instance.GetCollection(302)!.FishIndex.Length})", Texts(302));
        Press(World.FindComponent<CollectionViewController>()!, TableData.Instance.GetFish(fishes[0])!.Code);
        string length = $"{CV_Util.GetFishSizeText(Length)} {CV_DataManager.Instance.distanceUnitType}";
        // The popup must show the length in the player's unit, in exactly one label.
        Assert.Single(WaitFor<ViewController>(ePopupUi.Popup_FishInfo).Object.GetComponentsInChildren<Label>(), label => label.Text == length);
        FlowNavigationHelper.BackKey();
        Host.Run(1);

        Press(Head(Nap)!, "Pick");
        Assert.Equal(CV_Localization.GetTextCommon("Common_Check_MailBox"), WaitFor<BasePopup>(ePopupUi.Popup).Info);
        Assert.Null(Head(Nap));                                      // it has moved to the end of the list

        IEnumerable<string> Texts(int set) => Head(set)!.Object.GetComponentsInChildren<Label>().Select(label => label.Text);
        // Searches the active heads for the localized title of the set and gives null if none
        // shows it, which is how the test sees that the head has left its place.
        CollectionRewardUnit? Head(int set) => World.FindComponent<CollectionViewController>()!.Object
            .GetComponentsInChildren<CollectionRewardUnit>(includeInactive: false)
            .Find(head => head.Object.GetComponentsInChildren<Label>()
                .Exists(label => label.Text == CV_Localization.GetText($"Collection_Name_{set}", eTextCategory.Collection)));
    }
}
