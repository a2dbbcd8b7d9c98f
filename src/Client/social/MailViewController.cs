/*
 * Runs the mail box page on top of the shared MailData, which holds the list that both tabs are
 * cut from. Show and each successful receipt lead to SetData, which fills every sheet anew and
 * gives it the callbacks for its buttons. A press sends a request; its reply goes through Receive,
 * which updates the player's possessions, the mails and the sheets, and only then is a note
 * pushed.
 */
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>The mail box: hooks on one tab, all other presents on the other.</summary>
public sealed class MailViewController : TabViewController
{
    readonly List<Widget> _newMarks = [];
    readonly MailReceiveMessageSystem _messageSystem;

    static MailData Mails => CV_DataManager.Instance.mailData;
    IEnumerable<MailItemSheetViewController> Sheets => TabViews.Select(tab => (MailItemSheetViewController)tab.sheetView);

    public override void Show(Parameters parameters)
    {
        base.Show(parameters);
        SetActiveView(0);
        SetData();
    }

    void SetData()
    {
        // The sheet at index 1 gets the hooks and any other the rest, newest first. _newMarks is
        // read by the same index, so it needs a mark for each sheet, in the same order.
        foreach (var (i, sheet) in Sheets.Index())
        {
            bool isHooks = i == 1;
            sheet.Initialize(
                [.. Mails.GetMailDataInfoList().Where(mail => mail.IsHook == isHooks).OrderByDescending(mail => mail.sendTime)],
                OnClickReceive, () => OnClickReceiveAll(isHooks));
            _newMarks[i].Active = sheet.HasMail;
        }
    }

    // ---- receive ----

    void OnClickReceive(MailDataInfo mail)
    {
        if (!CV_App.Instance.IsConnectServer()) return;
        var service = GiftReceiveService.Spawn();
        service.Context.gift_idx = mail.idx;
        service.Request().OnSuccess(reply =>
        {
            Receive(reply.player, reply.recv_items, reply.recv_partner_invens, reply.recv_supply_box, reply.gifts);
            // This mail has already left the list, as Receive replaced it, but the object captured
            // here still holds the item and count for the note.
            _messageSystem.PushMessage(mail);
        });
    }

    void OnClickReceiveAll(bool isHooks)
    {
        if (!CV_App.Instance.IsConnectServer()) return;
        if (isHooks)
            GiftReceiveAllHooksService.Spawn().Request().OnSuccess(reply =>
            {
                // Null stands for the supply boxes, which this call passes neither to Receive nor
                // to the note.
                Receive(reply.player, reply.recv_items, reply.recv_partner_invens, null, reply.gifts);
                _messageSystem.PushAllMessage(reply.recv_currencies, reply.recv_items, reply.recv_partner_invens, reply.recv_exp, null);
            });
        else
            GiftReceiveAllItemsService.Spawn().Request().OnSuccess(reply =>
            {
                Receive(reply.player, reply.recv_items, reply.recv_partner_invens, reply.recv_supply_box, reply.gifts);
                _messageSystem.PushAllMessage(
                    reply.recv_currencies, reply.recv_items, reply.recv_partner_invens, reply.recv_exp, reply.recv_supply_box);
            });
    }

    void Receive(Player player, List<Item>? items, List<PartnerInven>? partnerItems, List<SupplyBox>? boxes, List<Gift> left)
    {
        CV_Sound.Instance.PlayEffect(CV_Enum.eSound.FX_Pop_Reward);
        Possessions.Receive(player, items, partnerItems, boxes);
        // Must come before SetData, which reads the mails back from here. The reply's list
        // replaces the old one entirely, so the mail just taken disappears without being removed
        // by hand.
        Mails.Set(left);
        SetData();
    }

    public override void ShowSample()
    {
        var now = CV_Util.GetNowDateTime();
        // One number sets both times: 90 means sent 90 minutes ago and expiring in 90. With 43000
        // the row reads about 29 days and 20 hours; with 0 the mail is expired and its button is
        // off.
        Gift Mail(int sender, int title, int item, int count, int minutes) => new()
        {
            sender_idx = sender, title_code = title, item_idx = item, item_count = count,
            recv_time = WireTime.Write(now.AddMinutes(-minutes)), exp_time = WireTime.Write(now.AddMinutes(minutes))
        };
        Mails.Set(
        [
            Mail(1, MailTitle.Welcome, 6201, 20, 43000), Mail(3, MailTitle.Attendance, 6101, 1500, 90), Mail(7, MailTitle.LeftBehind, 5803, 1, 20),
            Mail(8, MailTitle.DailyPackage, 7002, 2, 0), Mail(2, MailTitle.Apology, 6001, 30, 5000),
        ]);
        SetActiveView(0);
        SetData();
        _messageSystem.PushAllMessage(new() { coin = 1500 }, [new() { item_idx = 5103, count = 4 }], null, 0, null);
    }
}
