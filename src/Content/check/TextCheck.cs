/*
 * Gathers mistakes in the texts as messages in one list. Run reads the English texts, then works
 * out from table rows and from calls in the source code which keys must exist; these steps all end
 * in Need, which looks a key up under its category. Afterwards it goes through the raw lines of
 * the files and compares the other languages with English. The messages keep the order of these
 * steps. Untranslated stands apart: it reads the texts itself and reports counts, which the caller
 * can treat as a hint or as a failure.
 */
using System.Text.RegularExpressions;
using Brinecast.Client;
using Brinecast.Contract;

namespace Brinecast.Content;

/// <summary>Checks that the English texts have one for every table row that needs it, and that each translation fits the English text.</summary>
public sealed partial class TextCheck
{
    readonly string _folder;
    /// <summary>
    /// The keys have the form category/key, as in Shop/Shop_Category_3.
    /// </summary>
    readonly Dictionary<string, string> _english;
    readonly List<string> _problems = [];

    TextCheck(string folder)
    {
        _folder = folder;
        _english = TextFiles.Read(CV_Enum.eLanguage.English, folder);
    }

    public static List<string> Run(TableSet tables, string textsFolder, string sourceFolder)
    {
        var check = new TextCheck(textsFolder);
        check.Names(tables);
        check.Partners(tables);
        check.Missions(tables);
        check.Code(sourceFolder);
        check.Lines();
        // The number of a language is also its place in TextFiles.Folders, so both must have the
        // same order. English is left out because the others are compared with it.
        for (var language = CV_Enum.eLanguage.Korean; language < CV_Enum.eLanguage.MAX; language++)
            if (language != CV_Enum.eLanguage.English)
                check.Translation(TextFiles.Folders[(int)language], TextFiles.Read(language, textsFolder));
        return check._problems;
    }

    /// <summary>
    /// Turns content/texts/en/Shop.txt into texts/en/Shop.txt. Backslashes are replaced because
    /// Lines looks for texts/fr/ at the start of the result.
    /// </summary>
    string Name(string file) => $"texts/{Path.GetRelativePath(_folder, file).Replace('\\', '/')}";

    // The file with the texts of a category, as a problem names it. It may lie in any folder below that of the language.
    string FileOf(string language, string category) =>
        Name(Directory.EnumerateFiles(Path.Combine(_folder, language), category + ".txt", SearchOption.AllDirectories)
            .FirstOrDefault(Path.Combine(_folder, language, category + ".txt")));

    // Reports a text that is missing or empty.
    void Need(string category, string key)
    {
        // A key that doesn't exist gives null here, so a missing text and a blank one end in the
        // same message.
        if (string.IsNullOrWhiteSpace(_english.GetValueOrDefault($"{category}/{key}")))
            _problems.Add($"{FileOf("en", category)}: {key} is missing. Add a line \"{key} = ...\".");
    }

    void Need<T>(IEnumerable<T> rows, string category, params Func<T, string>[] keys)
    {
        // The keys of one row follow each other in the report. Distinct matters where rows share a
        // key: three limited products with BuyType 2 ask for limited_sale_2 just once.
        foreach (string key in rows.SelectMany(row => keys.Select(key => key(row))).Distinct()) Need(category, key);
    }

    /// <summary>
    /// The category says in which text file a key belongs, and it need not match the start of the
    /// key. Item 1001 needs tb_Item_name_1001 in tb_Item, but tb_Item_explain_1001 in ItemExplain.
    /// </summary>
    void Names(TableSet t)
    {
        Need(t.Fish, "tb_Fish", row => $"tb_Fish_name_{row.Index}");
        Need(t.FishTank, "tb_FishTank", row => $"tb_FishTank_name_{row.Index}");
        Need(t.FishEventList, "tb_FishEventList", row => $"tb_FishEventList_name_{row.Index}");
        Need(t.Stage, "tb_Stage", row => $"tb_Stage_name_{row.Index}", row => $"tb_Stage_info_{row.Index}");
        Need(t.Item, "tb_Item", row => $"tb_Item_name_{row.Index}");
        Need(t.Item, "ItemExplain", row => $"tb_Item_explain_{row.Index}");
        Need(t.Item.Where(row => row.ItemType == 0), "Common", row => $"Common_ConsumeItemName_{row.Index}");
        Need(t.PartnerItem, "tb_PartnerItem",
            row => $"tb_PartnerItem_name_{row.Index}", row => $"tb_PartnerItem_desc_{row.Index}", row => $"tb_PartnerItem_effect_{row.Index}");
        Need(t.MissionItem, "tb_MissionItem", row => $"tb_MissionItem_name_{row.Index}");
        Need(t.ProductList, "tb_Shop", row => $"tb_Shop_name_{row.Index}");
        Need(t.ProductList.Where(row => row.BuyLimitCount > 0), "Shop", row => $"limited_sale_{row.BuyType}");
        Need(t.ShopCategory, "Shop", row => $"Shop_Category_{row.Index}");
        Need(t.TapCategory, "Shop", row => $"Tab_Category_{row.Index}");
        Need(t.Collection, "Collection", row => $"Collection_Name_{row.Index}");
        Need(t.UserGradeLevel, "UserGrade", row => $"UserGrade_Level_{row.Index}", row => $"UserGrade_Name_{row.UsergradeNumber}");
        Need(t.UserGradeModelMatch, "UserGrade", row => $"UserGrade_Name_{row.Index}");
        Need(t.Help, "Help", row => $"tb_Help_name_{row.Index}");
        // Pages count from 1. Help 4 with a HelpDetailCount of 2 needs Help_Detail_name_4_1,
        // Help_Info_4_1, Help_Detail_name_4_2 and Help_Info_4_2; a count of 0 needs none.
        foreach (var help in t.Help)
            Need(Enumerable.Range(1, help.HelpDetailCount), "Help",
                page => $"Help_Detail_name_{help.Index}_{page}", page => $"Help_Info_{help.Index}_{page}");
        // Runs from 1 to Max - 1, so 0 and Max need no name. A number that the enum skips in
        // between would need one too.
        Need(Enumerable.Range(1, (int)CV_Enum.eAbilityType.Max - 1), "AbilityName", kind => $"AbilityName_{kind}");
    }

    // The moments of a fishing play about which each partner says something.
    static readonly string[] Occasions =
    [
        "Auto_1", "Auto_2", "Auto_3", "Groggy_1", "Groggy_2", "Groggy_3",
        "Perfect", "Good", "Oops", "FailTension", "FailDistance", "Retry", "Retry_Check",
    ];

    void Partners(TableSet t)
    {
        Need(t.Partner, "Partner", row => $"PartnerName_{row.Index}");
        Need(t.Partner, "MissionNpc", row => $"MissionNpc_{row.Index}");
        Need(t.Partner, "PartnerFishing", row => $"PartnerFishingResult_Dialogue_{row.Index}");
        // Every partner needs a line for every occasion, so a new entry in Occasions asks for one
        // more text per partner, such as InGame_PartnerNotice_Good_3 for partner 3.
        foreach (var partner in t.Partner)
            Need(Occasions, "InGame", occasion => $"InGame_PartnerNotice_{occasion}_{partner.Index}");
        Need(t.PartnerItem.Where(row => row.ItemType == PartnerItemType.PartnerUnlock), "Partner",
            row => $"Partner_Join_Dialogue_{row.PartnerMatch}");
        Need(t.PartnerInfo.Where(row => row.InfoType > 1), "Partner", row => $"Partner_Info_Contents_{row.Index}");
        Need(t.PartnerFishBowl, "PartnerFishBowl", row => $"PartnerFishBowl_{row.Index}");
        Need(t.PartnerCheer, "Partner", row => $"PartnerCheerName_{row.CheerId}", row => $"PartnerCheerdesc_{row.CheerId}");
        Need(t.StatusEffectDef, "StatusEffect", row => $"StatusEffect_{row.Index}", row => $"StatusEffectDesc_{row.Index}");
        // Combines all partners with all story ids above 0: partners 1 and 2 and story 5 need
        // Partner_LevelUp_Dialogue_1_5 and Partner_LevelUp_Dialogue_2_5.
        foreach (var partner in t.Partner)
            Need(t.Partnerlevelupnoti.Where(row => row.StoryId > 0), "Partner", row => $"Partner_LevelUp_Dialogue_{partner.Index}_{row.StoryId}");
        int[] fishingEffects =
        [
            .. t.PartnerStatus.SelectMany(row => new[] { row.PartnerFishingEffect1Type, row.PartnerFishingEffect2Type }).Where(effect => effect > 0),
        ];
        Need(fishingEffects, "Partner", effect => $"PartnerFishingEffect_{effect}");

        // The five tables share names and descriptions by SkillId. A skill with rows in several of
        // them is asked for once, because Need drops repeated keys.
        int[] skills =
        [
            .. t.PartnerSkillActive.Select(row => row.SkillId),
            .. t.PartnerSkillAuto.Select(row => row.SkillId),
            .. t.PartnerSkillPassive.Select(row => row.SkillId),
            .. t.PartnerSkillActiveBuff.Select(row => row.SkillId),
            .. t.PartnerSkillAutoBuff.Select(row => row.SkillId),
        ];
        Need(skills, "Partner", skill => $"PartnerSkillName_{skill}", skill => $"PartnerSkilldesc_{skill}");
        // These texts belong to a row and not to a skill, hence Index instead of SkillId. Row 12
        // with damage and the effects 3 and 0 needs Partner_ActiveSkill_SingleStatusEffect_12.
        Need(t.PartnerSkillActive.Where(row => row.Damage != 0), "Partner",
            row => $"Partner_ActiveSkill_{Effects(row.SkillStatuseffect, row.SkillStatuseffect2)}StatusEffect_{row.Index}");
        Need(t.PartnerSkillAuto.Where(row => row.Damage != 0), "Partner",
            row => $"Partner_AutoSkill_{Effects(row.SkillStatusEffect, row.SkillStatusEffect2)}StatusEffect_{row.Index}");

        static string Effects(int first, int second) => first == 0 ? "None" : second == 0 ? "Single" : "Double";
    }

    void Missions(TableSet t)
    {
        // Titles and infos are looked up by number alone, so missions from different tables with
        // the same index share one title and one info.
        int[] missions =
        [
            .. t.MissionStage.Select(row => row.Index),
            .. t.MissionDaily.Select(row => row.Index),
            .. t.MissionAchieve.Select(row => row.Index),
            .. t.MissionSudden.Select(row => row.Index),
        ];
        Need(missions, "MissionTitle", mission => $"MissionTitle_{mission}");
        Need(missions, "MissionInfo", mission => $"MissionInfo_{mission}");
        Need(t.MissionGroup, "MissionName", row => $"MissionName_{row.ActionIndex}");

        Need(t.MissionStageStory.Where(row => row.ChatImageId > 0), "MissionStageStory", row => $"MissionStageStory_{row.StoryId}");
        Need(t.MissionSuddenStory.Where(row => row.ChatImageId > 0), "MissionSuddenStory", row => $"MissionSuddenStory_{row.StoryId}");
        int[] speakers =
        [
            .. t.MissionStageStory.SelectMany(row => new[] { row.LeftNpcId, row.RightNpcId }),
            .. t.MissionSuddenStory.SelectMany(row => new[] { row.LeftNpcId, row.RightNpcId }),
        ];
        Need(speakers.Where(speaker => speaker > 1), "MissionNpc", speaker => $"MissionNpc_{speaker}");

        Need(t.TutorialIntro.Where(row => row.StoryId > 0), "TutorialStory", row => $"TutorialStory_Intro_{row.StoryId}");
        Need(t.TutorialIntro.Where(row => row.MakerId > 0), "TutorialStory", row => $"TutorialStory_Maker_{row.MakerId}");
        Need(t.TutorialReward, "Tutorial", row => $"Tutorial_Chapter_Name_{row.Index}");
        Need(t.TutorialChapter.Where(row => row.StoryId > 0), "TutorialStory", row => $"TutorialStory_{row.StoryId}");
        Need(t.ContentstutorialContents.Where(row => row.StoryId > 0), "TutorialStory",
            row => $"TutorialStory_Contents_{row.ContentsType}_{row.StoryId}");
        Need(t.Contentsunlock, "ContentsUnlock", row => $"Contents_Unlock_{row.ContentsCode}", row => $"Contents_Lock_MoveGuide_{row.ContentsCode}");
    }

    // The texts for which the code asks by a fixed key. They are found in the source files, where a call has to name the key and the category
    // directly, as its first two arguments.
    void Code(string sourceFolder)
    {
        // The files are searched as plain text, so a call written out in a comment counts as well.
        // GetTextCommon takes no category, and its keys belong to Common.
        foreach (string file in Directory.EnumerateFiles(sourceFolder, "*.cs", SearchOption.AllDirectories))
            foreach (Match call in Call().Matches(File.ReadAllText(file)))
                Need(call.Groups["common"].Success ? "Common" : call.Groups["category"].Value, call.Groups["key"].Value);
    }

    /// <summary>
    /// Either alternative fills the group key, but only the second fills common, by which Code
    /// tells them apart. The white space may include line breaks, so a call can be spread over
    /// lines.
    /// </summary>
    [GeneratedRegex("""(?:CV_Localization\.(?:GetText|Format)\(\s*"(?<key>[^"]+)",\s*eTextCategory\.(?<category>\w+))|(?<common>GetTextCommon)\(\s*"(?<key>[^"]+)"\)""")]
    private static partial Regex Call();

    // Mistakes in the text files that the game ignores silently: unknown languages, lines that can't be read, and keys that are there twice.
    void Lines()
    {
        foreach (string folder in Directory.GetDirectories(_folder).Select(folder => Path.GetFileName(folder)).Except(TextFiles.Folders))
            _problems.Add($"texts/{folder}: The game has no such language. Its folders are {string.Join(", ", TextFiles.Folders.Order())}.");
        foreach (string file in Directory.EnumerateFiles(_folder, "*.txt", SearchOption.AllDirectories))
        {
            // Made anew for each file, so keys are compared only within a file. The value is the
            // line number counted from 1, for the message about a repeated key.
            var lines = new Dictionary<string, int>();               // by key
            foreach (var (i, line) in File.ReadLines(file).Index())
            {
                if (line.StartsWith('#') || string.IsNullOrWhiteSpace(line)) continue;
                // U+FFFD is what the decoder puts in place of bytes that aren't valid UTF-8.
                if (line.Contains('\uFFFD'))
                {
                    Report("Some letters can't be read. Save the file as UTF-8.");
                    break;                                           // the other lines would have the same problem
                }
                // The first " = " separates, and later ones stay in the text: "a = b = c" gives
                // the key a and the text "b = c". The branches exclude each other, so a line gets
                // one message at most, and TryAdd keeps the line where the key came first.
                if (line.Split(" = ", 2) is not [var key, var text])
                    Report("It has no \" = \", so no player sees it. Write \"key = text\", with \\n where the text goes on in a new line.");
                else if (!lines.TryAdd(key, i + 1))
                    Report($"{key} is already in line {lines[key]}. Keep one of them.");
                else if (Name(file).StartsWith("texts/fr/") && new[] { " !", " ?", " :", " ;", " »", "« " }.Any(text.Contains))
                    Report("A line could end between a word and its mark. Write a no-break space there (U+00A0).");

                void Report(string problem) => _problems.Add($"{Name(file)}, line {i + 1}: {problem}");
            }
        }
    }

    // Checks that a translation has only keys that the English texts have, and the same marks in each text.
    void Translation(string folder, Dictionary<string, string> texts)
    {
        foreach (var (key, text) in texts)
        {
            // The marks are compared as sets, without order or repetition, so "{1} of {0}" fits
            // "{0}: {1}".
            if (!_english.TryGetValue(key, out string? english))
                Report("has no English text. Correct the key, or remove the line.");
            else if (!Marks(text).SetEquals(Marks(english)))
                Report($"must have the same {{0}}, {{1}} ... as the English \"{english}\".");

            void Report(string problem) => _problems.Add($"{FileOf(folder, key.Split('/')[0])}: {key.Split('/')[1]} {problem}");
        }
    }

    // The marks that a translation has to keep: the places for values ({0}), tags (<...>), and the line breaks of the villagers' letters (|).
    static HashSet<string> Marks(string text) => [.. Mark().Matches(Plural().Replace(text, "$1}")).Select(match => match.Value)];

    // Finds a value with a singular and a plural form. Only the value has to be kept, because not every language has two forms.
    [GeneratedRegex(@"(\{\d+):[^}]*\|[^}]*\}")] private static partial Regex Plural();

    /// <summary>
    /// Marks applies this after Plural has cut "{0:fish|fishes}" down to "{0}"; otherwise the mark
    /// would include the English words, which a translation can't keep. Other formats stay part of
    /// the mark, so "{0:N0}" in English isn't matched by a plain "{0}".
    /// </summary>
    [GeneratedRegex(@"\{\d+[^}]*\}|<[^>]+>|\|")] private static partial Regex Mark();

    /// <summary>
    /// Tells for each language how many texts are still untranslated. That is no mistake, because new screens first have English texts only.
    /// The category OnlyEn is the same in all languages.
    /// </summary>
    public static IEnumerable<string> Untranslated(string textsFolder, bool all)
    {
        var english = TextFiles.Read(CV_Enum.eLanguage.English, textsFolder).Keys.Where(key => !key.StartsWith("OnlyEn/")).ToList();
        foreach (int language in Enumerable.Range(0, (int)CV_Enum.eLanguage.MAX))
        {
            var texts = TextFiles.Read((CV_Enum.eLanguage)language, textsFolder);
            // Only the presence of the key counts, so a text copied from English is taken as
            // translated. English lacks none of its own keys and is therefore passed over below.
            var missing = english.Where(key => !texts.ContainsKey(key)).ToList();
            if (missing.Count == 0) continue;
            // With all, the missing keys follow one to a line; otherwise up to five serve as
            // examples.
            string which = all ? $":\n{string.Join('\n', missing)}" : $", such as {string.Join(", ", missing.Take(5))}.";
            yield return $"texts/{TextFiles.Folders[language]}: {missing.Count} texts are still shown in English{which}";
        }
    }
}
