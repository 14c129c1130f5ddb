# Read by "play" and "test": provides the .NET SDK if there is none, and the system's libraries that it needs.
export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1

can_install() {
    [ "$(id -u)" -eq 0 ] && command -v apt-get >/dev/null
}

# Installs packages of Debian and its relatives. If that is not possible, names them and returns false.
install_packages() {
    if can_install; then
        echo "Installing these packages: $*"
        { apt-get update -qq && DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "$@"; } >/dev/null 2>&1 && return
    fi
    echo "Install these packages, and start again (names of Debian): $*" >&2
    return 1
}

has_dotnet() {
    dotnet --version >/dev/null 2>&1
}

# True on other systems than Linux.
has_library() {
    [ "$(uname)" != Linux ] || compgen -G "/usr/lib*/$1.so*" >/dev/null || compgen -G "/usr/lib/*/$1.so*" >/dev/null
}

# The name of the ICU package contains its version, which only the package lists know.
icu_package() {
    if can_install; then apt-get update -qq >/dev/null 2>&1; fi
    { apt-cache pkgnames libicu 2>/dev/null; echo libicu-dev; } | grep -E '^libicu([0-9]+(t64)?|-dev)$' | LC_ALL=C sort -r | head -n 1
}

provide_window_libraries() {
    if has_library libX11 || has_library libwayland-client; then return; fi
    # Other systems may keep their libraries in folders that are unknown here.
    command -v apt-get >/dev/null || return 0
    install_packages libx11-6 libxext6 libxcursor1 libxi6 libxrandr2 libxfixes3 libxss1 libgl1 libegl1 libgl1-mesa-dri
}

fetch() {
    if command -v curl >/dev/null; then curl -fsSL "$1" -o "$2"; else wget -q "$1" -O "$2"; fi
}

provide_dotnet() {
    has_dotnet && return
    local missing=()
    # .NET ends at once without ICU.
    has_library libicuuc || missing+=("$(icu_package)")
    if ! command -v dotnet >/dev/null && [ ! -x .dotnet/dotnet ]; then
        command -v curl >/dev/null || command -v wget >/dev/null || missing+=(curl)
        [ "$(uname)" != Linux ] || [ -d /etc/ssl/certs ] || missing+=(ca-certificates)
    fi
    if [ ${#missing[@]} -gt 0 ]; then install_packages "${missing[@]}" || return; fi
    has_dotnet && return

    export DOTNET_ROOT="$PWD/.dotnet" PATH="$PWD/.dotnet:$PATH"
    has_dotnet && return
    echo "There is no .NET 10 SDK here. It is being fetched into the folder .dotnet; that takes some minutes."
    mkdir -p .dotnet
    if fetch https://dot.net/v1/dotnet-install.sh .dotnet/dotnet-install.sh \
        && bash .dotnet/dotnet-install.sh --channel 10.0 --install-dir .dotnet --no-path >.dotnet/install.log 2>&1 && has_dotnet; then return; fi
    echo "That did not work. Install the .NET 10 SDK (https://dotnet.microsoft.com/download)." >&2
    return 1
}
