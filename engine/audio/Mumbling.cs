/*
 * Turns a text into a recipe of noise and voice layers that follow its rhythm. Of walks through
 * the words with a running clock: spoken words become one Speak call per syllable, the others and
 * the punctuation only let time pass. Speak writes its layers as text at the present time and
 * returns how long it took. OnTape adds the noises of the recorder and parses all lines into
 * layers.
 */
using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>Wordless speech on an old tape: the rhythm of a text without its words, one syllable for each group of vowels, so that it fits every language.</summary>
internal static class Mumbling
{
    private const string VOWELS = "aeiouyаеёиоуыэюя", QUOTES = "\"«»“”„「」『』", STOPS = ".!?…。！？", PAUSES = ",;:，、；：";
    private const float LEAD = 0.9f, TAIL = 0.8f;

    /// <summary>Formants of a, e, i, o, u and what lies between.</summary>
    private static readonly string[] _mouths = ["730,1090,2440", "530,1840,2480", "330,2190,2900", "570,880,2410", "390,920,2240", "490,1350,1750"];

    /// <summary>Where the text has quotes, only they are spoken, by one voice after the other; the rest is tape that runs on. Voices are in Hz.</summary>
    internal static SoundRecipe Of(string name, string text, params float[] voices)
    {
        // The seed is the name, so the same name, text and voices give the same recording. Another
        // order of the calls to chance would change it.
        var chance = new Chance(name);
        text = Regex.Replace(text, "^— (.*)$", "«$1»", RegexOptions.Multiline);       // as Russian writes what is said
        List<string> lines = [];
        // Without any quotes the whole text is spoken, by the first voice.
        bool hasQuotes = text.Any(QUOTES.Contains), isSpoken = !hasQuotes;
        float time = LEAD, tone = 1.12f;
        int speaker = -1;
        foreach (string word in Words(text))
        {
            if (QUOTES.Contains(word[0]))
            {
                // Each mark switches, whichever kind it is, so one that is never closed leaves the
                // rest spoken. Each opening moves on to the next voice, and after the last the
                // first has its turn again.
                isSpoken = !isSpoken;
                speaker += isSpoken ? 1 : 0;
                (time, tone) = (time + 0.35f, 1.12f);
                continue;
            }
            // Unspoken words take 0.05 s for each character, so six letters are 0.3 s of bare
            // tape.
            if (isSpoken)
            {
                int syllables = Syllables(word);
                for (int i = 0; i < syllables; i++)
                {
                    // The sign is part of the word, so the last syllable of "Where?" rises.
                    bool asks = i == syllables - 1 && word[^1] is '?' or '？';
                    // There must be at least one voice if anything is spoken, as the remainder by
                    // 0 throws.
                    time += Speak(lines, time, voices[Math.Max(0, speaker) % voices.Length] * tone, i == 0, asks, ref chance);
                    // The voice sinks by 1.5% with each syllable, from 1.12 to 0.86 after 18 of
                    // them; a stop or a quote lifts it again.
                    tone = MathF.Max(0.86f, tone * 0.985f);
                }
            }
            else
                time += 0.05f * word.Length;
            if (STOPS.Contains(word[^1]))
                (time, tone) = (time + 0.55f, 1.12f);
            else if (PAUSES.Contains(word[^1]))
                time += 0.22f;
            else
                time += chance.Range(0.01f, 0.06f);
        }
        return OnTape(name, lines, time + TAIL);
    }

    /// <summary>Quotes come alone; a sign of a script without spaces is a word.</summary>
    private static IEnumerable<string> Words(string text)
    {
        var word = new StringBuilder();
        foreach (char c in text)
        {
            // Some stops and pauses lie in this range too. They are left out so that they stay at
            // the end of their word, where the pause is looked for.
            bool isWide = c >= 0x3040 && !PAUSES.Contains(c) && !STOPS.Contains(c);
            if (word.Length > 0 && (char.IsWhiteSpace(c) || QUOTES.Contains(c) || isWide))
            {
                yield return word.ToString();
                word.Clear();
            }
            if (QUOTES.Contains(c))
                yield return c.ToString();
            else if (!char.IsWhiteSpace(c))
                word.Append(c);
        }
        if (word.Length > 0)
            yield return word.ToString();
    }

    private static int Syllables(string word)
    {
        int count = 0;
        bool inVowel = false;
        // Taken apart, an é is an e and a mark that is skipped, so "café" has two syllables.
        foreach (char c in word.Normalize(NormalizationForm.FormD))
        {
            if (CharUnicodeInfo.GetUnicodeCategory(c) == UnicodeCategory.NonSpacingMark)
                continue;
            bool isVowel = VOWELS.Contains(char.ToLowerInvariant(c));
            count += isVowel && !inVowel ? 1 : 0;
            inVowel = isVowel;
        }
        // Numbers and words without vowels still get one syllable; a lone dash gets none.
        return word.Any(char.IsLetterOrDigit) ? Math.Max(1, count) : 0;
    }

    private static float Speak(List<string> lines, float time, float pitch, bool isFirst, bool asks, ref Chance chance)
    {
        // The vowel starts after `before`, even where no consonant is added, which leaves a little
        // gap. Together they take 0.12 to 0.24 s.
        float before = chance.Range(0.03f, 0.07f), length = chance.Range(0.09f, 0.17f), loud = isFirst ? 1 : 0.7f;
        float tape = 1 + 0.012f * MathF.Sin(4.4f * time) + 0.004f * MathF.Sin(52 * time);          // it does not run evenly
        string from = Mouth(ref chance), to = Mouth(ref chance);
        if (chance.Next() > 0)
            lines.Add(Invariant($"noise at={time:0.###} dur={before + 0.02f:0.###} env=0:0,{before / 2:0.###}:1,{before + 0.02f:0.###}:0.001 bp={chance.Range(1700, 3800):0} q=1.1 amp={0.5f * loud:0.##}"));
        // At 100 Hz a question climbs from 95 to 140, anything else sinks from 106 to 94.
        lines.Add(Invariant($"voice at={time + before:0.###} dur={length:0.###} pitch={tape:0.###} f={pitch * (asks ? 0.95f : 1.06f):0}>{pitch * (asks ? 1.4f : 0.94f):0} jit=25,0.02 form={from}>{to} env=0:0,0.018:1,{length * 0.7f:0.###}:0.8,{length:0.###}:0.001 breath=0.2 amp={loud:0.##}"));
        return before + length;
    }

    /// <summary>
    /// Next can round up to 1; the 0.01 keeps the index within the list.
    /// </summary>
    private static string Mouth(ref Chance chance) => _mouths[(int)(chance.Range(0, _mouths.Length - 0.01f))];

    /// <summary>
    /// A culture that writes 0,018 would break the envelopes, where a comma parts the points.
    /// </summary>
    private static string Invariant(FormattableString text) => FormattableString.Invariant(text);

    /// <summary>A narrow band, too loud, with hiss, hum, crackle, and the buttons of the recorder.</summary>
    private static SoundRecipe OnTape(string name, List<string> lines, float length)
    {
        // Dry, so without a group it gets no echo from the place of the listener. The clicks of
        // the buttons fall into the LEAD and the TAIL, clear of the speech.
        var recipe = new SoundRecipe(name, new(Invariant($"tape len={length:0.###} rate=24000 loud=-17 hp=330 lp=3000 dist=2")), _ => null) { IsDry = true };
        string[] tape =
        [
            "noise bp=1900 q=0.4 amp=0.1", "saw f=50 lp=400 amp=0.12", "crackle dens=8 bp=1700 q=0.7 amp=0.9",
            "noise at=0.12 hit=0.001,0.05 bp=1500 q=0.8 amp=2.5", "ring at=0.15 f=1250 ring=0.05 amp=1.2",
            Invariant($"noise at={length - 0.25f:0.###} hit=0.001,0.06 bp=1300 q=0.8 amp=2.5"),
        ];
        foreach (string line in lines.Concat(tape))
            recipe.Layers.Add(new(new(line)));
        return recipe;
    }
}
