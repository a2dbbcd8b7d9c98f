using Brinecast.Contract;

namespace Brinecast.Client;

/// <summary>The player's mail box as the server last told it.</summary>
public class MailData
{
    readonly List<MailDataInfo> mailDataInfoList = [];

    public MailData() => FlowNavigationHelper.RegisterPrefetch(nameof(ePageUi.Mail_Ui), ready =>
    {
        if (CV_App.Instance.IsConnectServer()) GiftListService.Spawn().Request().OnSuccess(reply => Set(reply.gifts)).OnSuccessContinueWith(ready);
        else
        {
            SetMailMockUpData();
            ready();
        }
    });

    // Something to look at without a server: twenty presents of all kinds, and ten mails with hooks.
    void SetMailMockUpData()
    {
        (int From, int Below)[] kinds =
        [
            (1001, 1022), (2001, 2022), (3001, 3022), (4001, 4022), (5001, 5002),
            (5101, 5102), (5201, 5202), (5301, 5302), (6101, 6102), (5501, 5525),
        ];
        mailDataInfoList.Clear();
        for (int i = 0; i < 20; i++) Add(i + 1, $"아무개{i}", CV_Util.RandomRange(kinds[i % 10].From, kinds[i % 10].Below), 10);
        for (int i = 0; i < 10; i++) Add(i + 21, $"바늘{i}", (int)CV_Enum.eConsumeItem.Hook, i + 1);

        void Add(int idx, string sender, int item, int count) =>
            mailDataInfoList.Add(new(new() { idx = idx, sender_name = sender, title_code = MailTitle.Welcome, item_idx = item, item_count = count }));
    }

    public IReadOnlyList<MailDataInfo> GetMailDataInfoList() => mailDataInfoList;

    /// <summary>Takes over the list of a reply: every reply about mail brings all mails that are left.</summary>
    public void Set(List<Gift>? gifts)
    {
        mailDataInfoList.Clear();
        mailDataInfoList.AddRange((gifts ?? []).Select(gift => new MailDataInfo(gift)));
    }
}

/// <summary>One mail: a present from somebody, which the player can take until expireTime.</summary>
public class MailDataInfo(Gift gift)
{
    public readonly int idx = gift.idx, titleCode = gift.title_code, itemIndex = gift.item_idx, itemCount = gift.item_count;
    public readonly DateTime sendTime = CV_Util.GetDateTimeCheck(gift.recv_time), expireTime = CV_Util.GetDateTimeCheck(gift.exp_time);

    const int TheVillage = 1;

    // The villager who sent it, or null when another player did.
    public int? Villager => gift.gb_type != 0 ? null : gift.sender_idx == 0 ? TheVillage : gift.sender_idx;
    public string SenderName => Villager is { } villager
        ? CV_Localization.GetText($"MailBox_Npc_{villager}", eTextCategory.MailBox)
        : gift.sender_name;
    public bool IsHook => itemIndex == (int)CV_Enum.eConsumeItem.Hook;
    public int RemainTime => (int)Math.Clamp((expireTime - CV_Util.GetNowDateTime()).TotalSeconds, 0, int.MaxValue);
}
