using Brinecast.Contract;

namespace Brinecast.Client;

// The player's mail box as the server last told it.
public class MailData
{
    readonly List<MailDataInfo> mailDataInfoList = [];

    public MailData() => FlowNavigationHelper.RegisterPrefetch(nameof(ePageUi.Mail_Ui), ready => GiftListService.Spawn().Request().OnSuccess(reply =>
    {
        Set(reply.gifts);
        ready();
    }));

    public IReadOnlyList<MailDataInfo> GetMailDataInfoList() => mailDataInfoList;

    // Every reply about mail brings all that is left.
    public void Set(List<Gift>? gifts)
    {
        mailDataInfoList.Clear();
        mailDataInfoList.AddRange((gifts ?? []).Select(gift => new MailDataInfo(gift)));
    }
}

// One mail: a present from somebody, for so long.
public class MailDataInfo(Gift gift)
{
    public readonly int idx = gift.idx, titleCode = gift.title_code, itemIndex = gift.item_idx, itemCount = gift.item_count;
    public readonly DateTime sendTime = CV_Util.GetDateTimeCheck(gift.recv_time), expireTime = CV_Util.GetDateTimeCheck(gift.exp_time);

    const int TheVillage = 1;

    // A villager, or null when another player wrote.
    public int? Villager => gift.gb_type != 0 ? null : gift.sender_idx == 0 ? TheVillage : gift.sender_idx;
    public string SenderName => Villager is { } villager ? CV_Localization.GetText($"MailBox_Npc_{villager}", eTextCategory.MailBox) : gift.sender_name;
    public bool IsHook => itemIndex == (int)CV_Enum.eConsumeItem.Hook;
    public int RemainTime => (int)Math.Clamp((expireTime - CV_Util.GetNowDateTime()).TotalSeconds, 0, int.MaxValue);
}
