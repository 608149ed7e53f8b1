/*
 * Makes up a volunteer from random draws. GetNewEmployeeData draws the id and gender first, then
 * hands the gender to the generators of first name and height, which depend on it; last name and
 * age are drawn independently. The lists and limits are public, and the generators keep no state
 * between calls.
 */
namespace Drossen;

/// <summary>Who the next volunteer is.</summary>
public static class EmployeeDataGenerator
{
    public const int MIN_AGE = 18, MAX_AGE = 56;            // the oldest is 55
    /// <summary>
    /// Used as centimetres would be, in plain numbers such as 163 to 190, and drawn as fractions,
    /// unlike the whole years of age.
    /// </summary>
    public const float MIN_FEMALE_HEIGHT = 155, MAX_FEMALE_HEIGHT = 174, MIN_MALE_HEIGHT = 163, MAX_MALE_HEIGHT = 190;

    /// <summary>"Sayaka" stands twice on purpose.</summary>
    public static readonly string[] FEMALE_FIRST_NAMES =
    [
        "Airi", "Akari", "Fumiko", "Hisako", "Kumiko", "Sakura", "Yoshiko", "Kazuko", "Keiko", "Sachiko", "Youko", "Chiaki", "Tomoko", "Yuuko",
        "Takako", "Kiriko", "Megumi", "Mayumi", "Misa", "Sayaka", "Ko", "Minami", "Miwako", "Kyoko", "Junko", "Misaki", "Ai", "Eri", "Mai",
        "Sayaka", "Yukari", "Aya", "Kayoko", "Anna", "Takayo", "Yuina", "Nanako", "Miki", "Hitomi", "Rie", "Asami", "Yuko", "Hina", "Aoi", "Yua",
        "Satomi", "Yui", "Aki",
    ];

    /// <summary>
    /// Picked for each gender other than "f". The list must not become empty, since a name is
    /// picked from it without a test.
    /// </summary>
    public static readonly string[] MALE_FIRST_NAMES =
    [
        "Shigeru", "Osamu", "Minoru", "Makoto", "Asahi", "Takashi", "Itsuki", "Tsuyoshi", "Kenichi", "Ryuu", "Hiroyuki", "Daisuke", "Kazuyoshi",
        "Yoichi", "Katsumi", "Shohei", "Takuya", "Tsubasa", "Hideo", "Yasuomi", "Hirohito", "Kenta", "Kenzo", "Rikiya", "Yukihiro", "Sho", "Shin",
        "Tatsuya", "Taro", "Sousuke", "Masanobu", "Yuma", "Hiroto", "Hiroshi", "Shota", "Kiyoshi", "Reo", "Ren", "Kei",
    ];

    /// <summary>
    /// Shared by both genders and picked without regard to the first name.
    /// </summary>
    public static readonly string[] LAST_NAMES =
    [
        "Sato", "Suzuki", "Takahashi", "Tanaka", "Watanabe", "Ito", "Yamamoto", "Nakamura", "Kobayashi", "Kato", "Yoshida", "Yamada", "Sasaki",
        "Yamaguchi", "Matsumoto", "Inoue", "Kimura", "Hayashi", "Shimizu", "Yamazaki", "Mori", "Abe", "Ikeda", "Hashimoto", "Yamashita",
        "Ishikawa", "Nakajima", "Maeda", "Fujita", "Ogawa", "Goto", "Okada", "Hasegawa", "Murakami", "Kondo", "Ishii", "Saito", "Sakamoto", "Endo",
        "Aoki", "Fujii", "Nishimura", "Fukuda", "Ota", "Miura", "Fujiwara", "Okamoto", "Matsuda", "Nakagawa", "Nakano", "Harada", "Ono", "Tamura",
        "Takeuchi", "Kaneko", "Wada", "Nakayama", "Ishida", "Ueda", "Morita", "Hara", "Shibata", "Sakai", "Kudo", "Yokoyama", "Miyazaki",
        "Miyamoto", "Uchida", "Takagi", "Ando", "Taniguchi", "Ohno", "Maruyama", "Imai", "Takada", "Fujimoto", "Takeda", "Murata", "Ueno",
        "Sugiyama", "Masuda", "Sugawara", "Hirano", "Kojima", "Otsuka", "Chiba", "Kubo", "Matsui", "Iwasaki", "Sakurai", "Kinoshita", "Noguchi",
        "Matsuo", "Nomura", "Kikuchi", "Sano", "Onishi", "Sugimoto", "Arai",
    ];

    public static EmployeeDataVO GetNewEmployeeData()
    {
        // The gender is drawn once and kept, so that first name and height agree with it.
        string id = GenerateID(), gender = GenerateGender();
        return new()
        {
            id = id,
            gender = gender,
            firstName = GenerateFirstName(gender),
            lastName = GenerateLastName(),
            age = GenerateAge(),
            height = GenerateHeight(gender),
        };
    }

    /// <summary>As QK-48213-T.</summary>
    public static string GenerateID()
    {
        // Three separate draws, so letters may repeat within an id.
        char first = Letter(), second = Letter(), last = Letter();
        // The lower bound of 10000 keeps the number at five digits without padding. Nothing
        // compares the id with earlier ones, so callers cannot rely on it being unique.
        return $"{first}{second}-{Rng.Range(10000, 99999)}-{last}";

        // The upper bound is left out, so the draw is 0 to 25: 0 gives A, 16 gives Q and 25 gives
        // Z.
        static char Letter() => (char)('A' + Rng.Range(0, 26));
    }

    /// <summary>
    /// Half of the range goes to each. The other generators compare with "f" exactly, so these two
    /// strings have to stay as they are.
    /// </summary>
    public static string GenerateGender() => Rng.Value < 0.5f ? "f" : "m";

    /// <summary>
    /// With an even pick, a name that stands twice in its list comes up twice as often as the
    /// others.
    /// </summary>
    public static string GenerateFirstName(string gender) => Rng.Pick(gender == "f" ? FEMALE_FIRST_NAMES : MALE_FIRST_NAMES);

    public static string GenerateLastName() => Rng.Pick(LAST_NAMES);

    public static int GenerateAge() => Rng.Range(MIN_AGE, MAX_AGE);

    /// <summary>
    /// Any gender but "f" gets the male range, the same rule as for first names.
    /// </summary>
    public static float GenerateHeight(string gender)
    {
        float height = gender == "f" ? Rng.Range(MIN_FEMALE_HEIGHT, MAX_FEMALE_HEIGHT) : Rng.Range(MIN_MALE_HEIGHT, MAX_MALE_HEIGHT);
        // Keeps two decimals, so 171.238 becomes 171.24.
        return (float)Math.Round((double)height, 2);
    }
}
